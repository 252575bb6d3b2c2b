import type { GoodsType } from '../../../contract/goods';
import type { Drawing } from '../picture';
import type { OrderedGoods, OrderForm } from './CityOrder';

/** The form of an order for what the bus company itself sells, such as tickets. Prices in fen. */
export const serviceForm = (
  stype: GoodsType,
  name: string,
  drawing: Drawing,
  price: number,
  more: Partial<OrderedGoods> = {},
): OrderForm => ({
  stype,
  parts: [
    {
      store: { id: '1', name: '泓岭公交', drawing: 'BusFront' },
      goods: [
        {
          skuId: '',
          spuId: '',
          name,
          drawing,
          propsName: '',
          quantity: 1,
          price,
          listPrice: price,
          paid: price * (more.quantity ?? 1),
          ...more,
        },
      ],
    },
  ],
});
