import { waitForDevice } from './deviceReady';
import { askShell, askShellWhenReady, NO_ANSWER, readPluginJson, type ShellFailure } from './shell';

/** The pay channels by the names that the phone uses. */
const PAYMENTS = ['ALIPAY', 'WXPAY', 'WXJSPAY'] as const;
export type Payment = (typeof PAYMENTS)[number];

export const isPaidByPhone = (name: unknown): name is Payment => PAYMENTS.includes(name as Payment);

/** The channels that the phone supports, of those that pages know. It says so as soon as it is ready. */
export async function getPaymentSupportList(): Promise<Payment[]> {
  const answer = await askShellWhenReady('x_thirdparty', 'getPaymentSupportList').catch(() => '');
  const names = answer
    ? readPluginJson<unknown[]>('getPaymentSupportList', answer, Array.isArray)
    : undefined;
  return (names ?? []).map((name) => String(name).toUpperCase()).filter(isPaidByPhone);
}

/** Whether the phone can be asked to pay. WeChat refuses that to some pages. */
export async function canPay(payment: Payment): Promise<boolean> {
  if (!(await waitForDevice())) return false;
  return payment !== 'WXJSPAY' || (await getPaymentSupportList()).includes(payment);
}

/** After "unknown" only the server can say whether the money is gone: ask it before anything is offered again. */
export type PaymentOutcome = 'paid' | 'not paid' | 'unknown';

/** Pays with what the server prepared for the channel. */
export const doPayment = (payment: Payment, payInfo: string): Promise<PaymentOutcome> =>
  askShell('x_thirdparty', 'doPayment', payment, payInfo).then(
    () => 'paid',
    ({ reason }: ShellFailure) => (reason === NO_ANSWER ? 'unknown' : 'not paid'),
  );
