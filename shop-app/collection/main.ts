import { html, nothing } from 'lit';
import { cleanFavourites, deleteFavourites, favouriteList } from '../../contract/goods';
import { recommendGoods } from '../../domain/goods/recommendGoods';
import { appPlaces } from '../../domain/places/appPlaces';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { post } from '../../framework/server/post';
import '../../framework/widgets/bars/BigBottomButton';
import { removeWhenSure } from '../../framework/widgets/lists/removeWhenSure';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import '../../framework/widgets/lists/XSlideBar';
import './CollectSkuModule';
import { readFavourite } from './Favourite';

async function clean(): Promise<void> {
  const isSure = await showDialog({ message: '确认清除失效商品?' });
  if (isSure && (await post(cleanFavourites, {}))) await page.list.refreshAllPages();
}

const page = startListPage({
  call: favouriteList,
  read: readFavourite,
  row: (goods, list) => {
    const remove = () => post(deleteFavourites, { SPU_IDS: [goods.id] });
    return html`<x-slide-bar .act=${() => removeWhenSure('确认删除商品?', remove, goods, list)}>
      <collect-sku-module .goods=${goods}></collect-sku-module>
    </x-slide-bar>`;
  },
  empty: '还没有收藏的宝贝',
  below: (shown) =>
    shown.some(({ isGone }) => isGone)
      ? html`<big-bottom-button kind="plain" .act=${clean}>清除失效商品</big-bottom-button>`
      : nothing,
  recommended: recommendGoods('值得收藏'),
  refreshOnResume: true,
  places: appPlaces,
});
