import type { KQPayType } from '../../contract/payTypes';
import { yuanText } from '../../framework/runtime/texts/money';
import { type City, Refusal } from './answer';

interface Payment {
  orderNo: string;
  /** What the pay service shows its user. */
  subject: string;
  /** Fen. */
  amount: number;
  payment: KQPayType;
}

/**
 * Prepares payments: gives the text that the pay service takes, and calls back when the user has paid it, which can be
 * done once.
 */
export function payments(city: City) {
  const waiting = new Map<string, () => void>();
  city.onPaid((payText) => {
    const onPaid = waiting.get(payText);
    waiting.delete(payText);
    onPaid?.();
  });

  return (payment: Payment, onPaid: () => void): string => {
    const payText = payTextOf(payment);
    waiting.set(payText, onPaid);
    return payText;
  };
}

function payTextOf({ orderNo, subject, amount, payment }: Payment): string {
  switch (payment) {
    case 'WXJSPAY': {
      const timeStamp = Math.floor(Date.now() / 1000);
      return `appId=wx0&timeStamp=${timeStamp}&nonceStr=${orderNo}&package=prepay_id=wx${orderNo}&signType=MD5&paySign=0`;
    }
    case 'WXPAY':
      return JSON.stringify({ prepayid: `wx${orderNo}`, package: 'Sign=WXPay' });
    case 'ALIPAY': {
      const order = { out_trade_no: orderNo, subject, total_amount: yuanText(amount) };
      return String(new URLSearchParams({ biz_content: JSON.stringify(order) }));
    }
    default:
      throw new Refusal('PAY100001', '请选择支付方式');
  }
}
