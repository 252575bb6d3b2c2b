import type { DrawSettlement } from '../../contract/draws';
import { PayMode } from '../../contract/payTypes';
import { readGivenAddress } from '../../domain/address/readAddress';
import type { Checkout } from '../../domain/checkout/Checkout';
import { listPriceAbove } from '../../domain/goods/listPriceAbove';
import { trialAmountText } from '../../domain/trials/trialAmountText';
import { beansText } from '../../framework/runtime/texts/money';
import { number, priceOf, type Sent, text, whole } from '../../framework/server/sent';

/** Tries that are about to be ordered. */
export interface TriesCheckout extends Checkout {
  drawId: string;
  issue: string;
  tries: number;
  payMode: PayMode;
  storeName: string;
  name: string;
  /** All that the city has said of them: a later answer may hold only what has changed. */
  settled: Sent<DrawSettlement>;
}

export function readTries(settled: Sent<DrawSettlement>): TriesCheckout {
  const { LUCK_SKU: sku = {}, ADDR, PAY_FEE, POINTS } = settled;
  const tries = whole(sku.SKU_NUM, 0);
  const isInBeans = whole(settled.PAY_MODE) === PayMode.beans;
  const payMode = isInBeans ? PayMode.beans : PayMode.yuan;
  const price = trialAmountText(payMode, PAY_FEE);
  const storeName = text(settled.STORE_NAME);
  return {
    drawId: text(sku.LUCK_SKU_ID),
    issue: text(sku.ISSUE),
    tries,
    payMode,
    storeName,
    name: text(settled.TITLE),
    settled,
    stores: [
      {
        id: '',
        name: storeName,
        logo: '',
        takesNoRemark: true,
        goods: [
          {
            name: text(sku.TITLE),
            picture: text(sku.PIC),
            kind: text(sku.PROPS_NAME),
            count: tries,
            price: trialAmountText(payMode, sku.PAY_PRICE?.[payMode]),
            listPrice: priceOf(listPriceAbove(sku.PAY_PRICE?.[payMode], sku.LIST_PRICE, payMode)),
          },
        ],
      },
    ],
    address: readGivenAddress(ADDR),
    rows: [
      { label: '参与人次', value: String(tries) },
      { label: '合计', value: price },
      ...(isInBeans ? [{ label: '我的试豆', value: beansText(number(POINTS)) }] : []),
    ],
    price,
    ownPayments: isInBeans ? ['POINTS'] : [],
    ownPaymentsOnly: isInBeans,
  };
}
