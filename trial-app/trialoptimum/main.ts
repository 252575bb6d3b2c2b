import { html } from 'lit';
import { type AdList, adList } from '../../contract/ads';
import { trialCategories, trialGoods } from '../../contract/trials';
import '../../domain/ads/AbsAD';
import { CategoryMenu } from '../../domain/goods/CategoryMenu';
import { readGoodsCard } from '../../domain/goods/readGoodsCard';
import { appPlaces } from '../../domain/places/appPlaces';
import { trialSkuCell } from '../../domain/trials/trialSkuCell';
import type { MenuBean } from '../../framework/runtime/phone/titleBar';
import { post } from '../../framework/server/post';
import { list, type Sent, text } from '../../framework/server/sent';
import { aboveList, startListPage } from '../../framework/widgets/lists/startListPage';

const SLOT = 'app_trial_optimum';

const menu = new CategoryMenu(() => page.list);
const ofCategory: { CATA_ID?: string } = {
  get CATA_ID() {
    return menu.id;
  },
};
let ads: Sent<AdList> | undefined;
let categories: MenuBean[] = [];

const above = () => html`
  <abs-ad style="border-radius: 0" adHeight="320" .ads=${ads}></abs-ad>
  ${menu.render(categories)}
`;

async function loadAds(): Promise<void> {
  ads = (await post(adList, { EN_NAME: SLOT }, aboveList)) ?? ads ?? {};
  page.above = above();
}

async function loadCategories(): Promise<boolean> {
  const body = await post(trialCategories, {}, aboveList);
  if (!body) return false;
  categories = list(body.LIST).map(({ CATA_ID, NAME }) => ({ id: text(CATA_ID), text: text(NAME) }));
  page.above = above();
  return true;
}

const page = startListPage({
  call: trialGoods,
  own: ofCategory,
  read: readGoodsCard,
  row: (goods) => trialSkuCell(goods, menu.name),
  look: 'grid',
  above: above(),
  async loadAbove() {
    const [areKnown] = await Promise.all([loadCategories(), loadAds()]);
    return areKnown;
  },
  places: appPlaces,
});
