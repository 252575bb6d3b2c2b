import type { CardKind } from '../../../contract/cards';
import type { GoodsDetail } from '../../../contract/goods';

/** An amount that cards of a kind can be recharged with. */
interface RechargeAmount {
  skuId: string;
  /** Yuan that arrive on the card. */
  coin: number;
  /** Yuan to pay. */
  price: number;
  /** Tenths of the full price. */
  discount?: string;
}

export const rechargeAmounts: Record<CardKind, RechargeAmount[]> = {
  zdk_buscard: [
    { skuId: '710020', coin: 20, price: 20 },
    { skuId: '710050', coin: 50, price: 50 },
    { skuId: '710100', coin: 100, price: 95, discount: '9.5' },
    { skuId: '710200', coin: 200, price: 200 },
  ],
  zdk_staffcard: [
    { skuId: '720050', coin: 50, price: 50 },
    { skuId: '720100', coin: 100, price: 100 },
    { skuId: '720200', coin: 200, price: 180, discount: '9' },
  ],
};

const AMOUNT = '61';

const goods = (SPU_ID: string, amounts: RechargeAmount[]): GoodsDetail => ({
  SPU_ID,
  SKU_PROP: [
    {
      SKU_PID: AMOUNT,
      SKU_PNAME: '充值金额',
      SKU_VALUES: amounts.map(({ coin }) => ({ SKU_VID: String(coin), SKU_VNAME: `${coin}元` })),
    },
  ],
  SKU_MAP: Object.fromEntries(
    amounts.map(({ skuId, coin, price, discount }) => [
      `${AMOUNT}:${coin}`,
      { skuid: skuId, sale_price: price, ...(discount && { discount }) },
    ]),
  ),
});

export const rechargeGoods = [
  goods('online_recharge', rechargeAmounts.zdk_buscard),
  goods('staff_recharge', rechargeAmounts.zdk_staffcard),
];
