import type { IconNode } from 'lucide';
import { signedYuanText } from '../../framework/runtime/texts/money';
import { fen } from '../../framework/server/sent';
import {
  busIcon,
  cartIcon,
  cashIcon,
  frozenIcon,
  giftIcon,
  mealIcon,
  refundIcon,
  storeIcon,
  unfrozenIcon,
  walletIcon,
} from '../../framework/widgets/icons/icons';
import { storedCardKind } from './openCardPages';

/** What moved money on a card, as its bill tells it. */
export interface TradeKind {
  title: string;
  icon: IconNode;
  /** Whether the money came to the card; else it left. */
  arrives: boolean;
  /** What stands in place of the amount, by "STATE": 1 while it is under way, -1 when it was taken back. */
  words: Partial<Record<number, string>>;
}

const paid = { arrives: false, words: { 1: '待支付', [-1]: '已退款' } };
const recharged = { arrives: true, words: { 1: '待充值', [-1]: '已提现' } };
const refunded = { icon: refundIcon, arrives: true, words: { 1: '退款中' } };
const withdrawn = { icon: cashIcon, arrives: false, words: {} };

/** By "TRADE_DETAIL_TYPE". */
const tradeKinds: Partial<Record<number, TradeKind>> = {
  2: { title: '公司福利', icon: giftIcon, ...recharged },
  11: { title: '员工卡-线上消费', icon: cartIcon, ...paid },
  12: { title: '线下消费', icon: storeIcon, ...paid },
  13: { title: '乘坐公交', icon: busIcon, ...paid },
  14: { title: '公司订餐', icon: mealIcon, ...paid },
  21: { title: '乘坐公交退款', ...refunded },
  22: { title: '线下消费退款', ...refunded },
  23: { title: '公司订餐退款', ...refunded },
  24: { title: '员工卡退款', ...refunded },
  31: { title: '销卡提现', ...withdrawn },
  32: { title: 'APP充值提现', ...withdrawn },
  41: { title: '员工餐金额冻结', icon: frozenIcon, arrives: false, words: { [-1]: '已解冻' } },
  51: { title: '员工餐金额解冻', icon: unfrozenIcon, arrives: true, words: {} },
};

/** The card whose bill is read. A login under the page changes what is stored. */
const cardKind = storedCardKind();

/** All others are recharges. */
export const tradeKindOf = (type: number): TradeKind =>
  tradeKinds[type] ?? {
    title: cardKind === 'zdk_staffcard' ? '员工卡充值' : '公交云卡充值',
    icon: walletIcon,
    ...recharged,
  };

/** "-2.00" for two yuan that left the card, or as the given writer has it. */
export const movedYuanText = (
  { arrives }: TradeKind,
  amount: unknown,
  write?: (fen: number) => string,
): string => signedYuanText(fen(amount) * (arrives ? 1 : -1), write);
