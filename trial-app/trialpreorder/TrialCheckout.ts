import { PayMode } from '../../contract/payTypes';
import type { TrialSettlement } from '../../contract/trials';
import { readGivenAddress } from '../../domain/address/readAddress';
import type { Checkout } from '../../domain/checkout/Checkout';
import { listPriceAbove } from '../../domain/goods/listPriceAbove';
import { trialAmountText } from '../../domain/trials/trialAmountText';
import { beansText, priceText } from '../../framework/runtime/texts/money';
import { fen, isYes, list, number, priceOf, type Sent, text, whole } from '../../framework/server/sent';

/** A trial that is about to be ordered. */
export interface TrialCheckout extends Checkout {
  settled: Sent<TrialSettlement>;
  trialId: string;
  count: number;
  /** Whole beans, or yuan. */
  total: number;
  carriage: Carriage;
}

/** How the goods are sent, and for how much. */
interface Carriage {
  mode: string;
  fee: string;
}

/** Of several ways that are in force the last one counts. Where none is, all stays as it was. */
function readCarriage({ POSTAL_FEE }: Sent<TrialSettlement>, before: Carriage): Carriage {
  if (!POSTAL_FEE) return { mode: '', fee: priceText(0) };
  const inForce = list(POSTAL_FEE)
    .filter(({ STATE }) => isYes(STATE))
    .pop();
  return inForce ? { mode: text(inForce.CARRY_MODE), fee: priceText(fen(inForce.CARRY_FEE)) } : before;
}

/** Undefined when there is no trial in what was sent. */
export function readTrialCheckout(
  body: Sent<TrialSettlement>,
  before: Carriage = { mode: '', fee: '' },
): TrialCheckout | undefined {
  const { PAY_MODE, COUNT_FEE, ADDR, DAY_SKU: sku, STORE_NAME, POINTS } = body;
  const trialId = text(sku?.DAY_SKU_ID);
  if (!sku || !trialId) return undefined;
  const isForBeans = whole(PAY_MODE) === PayMode.beans;
  const price = trialAmountText(PAY_MODE, COUNT_FEE);
  const count = whole(sku.SKU_NUM, 0);
  const carriage = readCarriage(body, before);
  const goods = {
    name: text(sku.TITLE),
    picture: text(sku.PIC),
    kind: text(sku.PROPS_NAME),
    count,
    price: trialAmountText(sku.PAY_MODE ?? PAY_MODE, sku.PAY_PRICE),
    listPrice: priceOf(listPriceAbove(sku.PAY_PRICE, sku.LIST_PRICE, sku.PAY_MODE ?? PAY_MODE)),
  };
  return {
    settled: body,
    stores: [{ id: '', name: text(STORE_NAME), logo: '', goods: [goods] }],
    address: readGivenAddress(ADDR),
    rows: [
      { label: '运费', value: carriage.fee },
      { label: '合计', value: price },
      ...(isForBeans ? [{ label: '我的试豆', value: beansText(number(POINTS)) }] : []),
    ],
    price,
    ownPayments: isForBeans ? ['POINTS'] : [],
    ownPaymentsOnly: isForBeans,
    trialId,
    count,
    total: isForBeans ? whole(COUNT_FEE, 0) : number(COUNT_FEE),
    carriage,
  };
}
