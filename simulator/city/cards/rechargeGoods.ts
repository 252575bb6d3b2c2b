import type { CardKind } from '../../../contract/cards';
import type { GoodsDetail } from '../../../contract/goods';
import { shortYuanText, yuanText } from '../../../framework/runtime/texts/money';

/** An amount that cards of a kind can be recharged with. */
interface RechargeAmount {
  skuId: string;
  /** What arrives on the card, in fen. */
  coin: number;
  /** Fen. */
  price: number;
  /** Tenths of the full price. */
  discount?: string;
}

export const rechargeAmounts: Record<CardKind, RechargeAmount[]> = {
  zdk_buscard: [
    { skuId: '710020', coin: 20_00, price: 20_00 },
    { skuId: '710050', coin: 50_00, price: 50_00 },
    { skuId: '710100', coin: 100_00, price: 95_00, discount: '9.5' },
    { skuId: '710200', coin: 200_00, price: 200_00 },
  ],
  zdk_staffcard: [
    { skuId: '720050', coin: 50_00, price: 50_00 },
    { skuId: '720100', coin: 100_00, price: 100_00 },
    { skuId: '720200', coin: 200_00, price: 180_00, discount: '9' },
  ],
};

const AMOUNT = '61';

const goods = (SPU_ID: string, amounts: RechargeAmount[]): GoodsDetail => ({
  SPU_ID,
  SKU_PROP: [
    {
      SKU_PID: AMOUNT,
      SKU_PNAME: '充值金额',
      SKU_VALUES: amounts.map(({ coin }) => ({
        SKU_VID: String(coin),
        SKU_VNAME: `${shortYuanText(coin)}元`,
      })),
    },
  ],
  SKU_MAP: Object.fromEntries(
    amounts.map(({ skuId, coin, price, discount }) => [
      `${AMOUNT}:${coin}`,
      { skuid: skuId, sale_price: yuanText(price), ...(discount && { discount }) },
    ]),
  ),
});

export const rechargeGoods = [
  goods('online_recharge', rechargeAmounts.zdk_buscard),
  goods('staff_recharge', rechargeAmounts.zdk_staffcard),
];
