import { askShell, logPluginError, readPluginJson } from '../shell';

/** The pay channels by the names that the phone uses. */
const PAYMENTS = ['ALIPAY', 'WXPAY'] as const;
export type Payment = (typeof PAYMENTS)[number];

const isPayment = (name: unknown): name is Payment => PAYMENTS.includes(name as Payment);

/** The channels that the phone supports. One unknown name makes the whole answer unreadable. */
export async function getPaymentSupportList(): Promise<Payment[]> {
  const answer = await askShell('x_thirdparty', 'getPaymentSupportList').catch(() => '');
  if (!answer) return [];
  const names = readPluginJson<unknown[]>('getPaymentSupportList', answer, Array.isArray) ?? [];
  if (names.every(isPayment)) return names;
  logPluginError('getPaymentSupportList', 'JsonParse Error', answer);
  return [];
}

/** Pays with what the server prepared for the channel. False when the payment failed or was cancelled. */
export const doPayment = (payment: Payment, payInfo: string): Promise<boolean> =>
  askShell('x_thirdparty', 'doPayment', payment, payInfo).then(
    () => true,
    () => false,
  );
