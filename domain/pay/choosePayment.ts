import { showOptionPicker } from '../../framework/runtime/phone/dialogs';
import type { Payment } from '../../framework/runtime/phone/payment';
import { payLooks } from './payLooks';

/** The names that the phone has for its pictures. */
const pictures: Record<Payment, string> = { ALIPAY: 'pay_ali', WXPAY: 'pay_wx', WXJSPAY: 'pay_wx' };

/** Lets the user choose between ways to pay in the phone's own picker; undefined when they cancel. */
export async function choosePayment(
  channels: readonly Payment[],
  selected = channels[0],
): Promise<Payment | undefined> {
  const options = channels.map((payment) => ({
    id: payment.toLowerCase(),
    payment,
    name: payLooks[payment].name,
    image: pictures[payment],
    selected: payment === selected,
  }));
  return (await showOptionPicker('选择支付方式', '', options))?.payment;
}
