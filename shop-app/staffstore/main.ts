import { html, nothing } from 'lit';
import { type StaffStoreDetail, staffStoreDetail, staffStoreGoods } from '../../contract/goods';
import { cartItem } from '../../domain/checkout/cartItem';
import '../../domain/goods/AdListSkuCell';
import { CategoryMenu } from '../../domain/goods/CategoryMenu';
import { shownStore } from '../../domain/goods/openStaffStore';
import { readGoodsCard } from '../../domain/goods/readGoodsCard';
import { appPlaces } from '../../domain/places/appPlaces';
import { type MenuBean, setTitle } from '../../framework/runtime/phone/titleBar';
import { post } from '../../framework/server/post';
import { list, type Sent, text } from '../../framework/server/sent';
import { aboveList, startListPage } from '../../framework/widgets/lists/startListPage';
import '../../framework/widgets/pictures/AbsAdWithoutUrl';

const STORE_ID = shownStore.openedFor() ?? '';
const menu = new CategoryMenu(() => page.list);

const storeHead = (pictures: string[], categories?: MenuBean[]) => html`
  ${pictures.length ? html`<abs-ad-without-url adHeight="300" .pictures=${pictures}></abs-ad-without-url>` : nothing}
  ${categories ? menu.render(categories) : nothing}
`;

let store: Sent<StaffStoreDetail> | undefined;

async function loadStore(): Promise<boolean> {
  const answer = await post(staffStoreDetail, { STORE_ID }, aboveList);
  store = answer ?? store ?? {};
  setTitle(text(store.STORE_NAME));
  page.above = storeHead(
    list(store.PICS).map(({ IMAGE_ADDR }) => text(IMAGE_ADDR)),
    store.CATEGORY_LIST &&
      list(store.CATEGORY_LIST).map(({ CATEGORY_ID, NAME }) => ({ id: text(CATEGORY_ID), text: text(NAME) })),
  );
  return Boolean(answer);
}

const page = startListPage({
  call: staffStoreGoods,
  own: {
    STORE_ID,
    get CATEGORY_ID() {
      return menu.id;
    },
  },
  read: readGoodsCard,
  row: (goods) => html`<ad-list-sku-cell .goods=${goods}></ad-list-sku-cell>`,
  look: 'grid',
  // Its place is kept until the store is here.
  above: storeHead([''], []),
  loadAbove: loadStore,
  begin: cartItem.begin,
  onMenuSelect: cartItem.onMenuSelect,
  places: appPlaces,
});
