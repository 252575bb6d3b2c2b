import type { IconNode } from 'lucide';
import { TradeState, TradeType } from '../../contract/trades';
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
  /** What stands in place of the amount, by the trade's state. */
  words: Partial<Record<number, string>>;
}

const paid = { arrives: false, words: { [TradeState.underWay]: '待支付', [TradeState.takenBack]: '已退款' } };
const recharged = {
  arrives: true,
  words: { [TradeState.underWay]: '待充值', [TradeState.takenBack]: '已提现' },
};
const refunded = { icon: refundIcon, arrives: true, words: { [TradeState.underWay]: '退款中' } };
const withdrawn = { icon: cashIcon, arrives: false, words: {} };

const tradeKinds: Partial<Record<number, TradeKind>> = {
  [TradeType.benefit]: { title: '公司福利', icon: giftIcon, ...recharged },
  [TradeType.onlinePayment]: { title: '员工卡-线上消费', icon: cartIcon, ...paid },
  [TradeType.merchantPayment]: { title: '线下消费', icon: storeIcon, ...paid },
  [TradeType.ride]: { title: '乘坐公交', icon: busIcon, ...paid },
  [TradeType.meal]: { title: '公司订餐', icon: mealIcon, ...paid },
  [TradeType.rideRefund]: { title: '乘坐公交退款', ...refunded },
  [TradeType.merchantRefund]: { title: '线下消费退款', ...refunded },
  [TradeType.mealRefund]: { title: '公司订餐退款', ...refunded },
  [TradeType.onlineRefund]: { title: '员工卡退款', ...refunded },
  [TradeType.closingWithdrawal]: { title: '销卡提现', ...withdrawn },
  [TradeType.rechargeWithdrawal]: { title: 'APP充值提现', ...withdrawn },
  [TradeType.mealFrozen]: {
    title: '员工餐金额冻结',
    icon: frozenIcon,
    arrives: false,
    words: { [TradeState.takenBack]: '已解冻' },
  },
  [TradeType.mealUnfrozen]: { title: '员工餐金额解冻', icon: unfrozenIcon, arrives: true, words: {} },
};

/** The card whose bill is read. A login under the page changes what is stored. */
export const cardKind = storedCardKind();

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
