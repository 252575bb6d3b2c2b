import { html, nothing } from 'lit';
import { recommendGoods } from '../../domain/goods/recommendGoods';
import { appPlaces } from '../../domain/places/appPlaces';
import '../../framework/widgets/buttons/XTapButton';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import type { Cart } from './Cart';
import { CartBizDriver } from './CartBizDriver';
import './CartBottom';
import './CartSku';
import type { CartStore } from './CartStore';
import './CartStoreModule';

const driver = new CartBizDriver();

function storeBlock(cart: Cart, store: CartStore) {
  const isOpen = cart.openStores.includes(store);
  return html`<cart-store-module
    .actions=${driver}
    .store=${store}
    ?gone=${store.goods.every(({ isGone }) => isGone)}
    ?ticked=${cart.isTicked(store.goods)}
    ?open=${isOpen}
  >
    ${store.goods.map(
      (goods) => html`<cart-sku
        .actions=${driver}
        .goods=${goods}
        ?ticked=${cart.isTicked([goods])}
        ?open=${isOpen}
        .quantity=${cart.numberOf(goods)}
      ></cart-sku>`,
    )}
  </cart-store-module>`;
}

driver.page = startDetailPage({
  load: driver.load,
  show: (cart) => html`
    ${cart.stores.map((store) => storeBlock(cart, store))}
    ${
      cart.gone.length
        ? html`<x-tap-button kind="plain" .act=${driver.askClearInvalidSkus}>清除失效商品</x-tap-button>`
        : nothing
    }
  `,
  below: ([cart]) =>
    cart?.isBuyable
      ? html`<cart-bottom
          .actions=${driver}
          .total=${cart.total}
          ?ticked=${cart.isTicked(cart.goods)}
          ?open=${cart.openStores.length > 0}
        ></cart-bottom>`
      : nothing,
  empty: '购物车还是空的',
  recommended: recommendGoods('猜你喜欢'),
  onMenuSelect: driver.onMenuSelect,
  places: appPlaces,
});
