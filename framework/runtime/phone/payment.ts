import { askShell, logPluginError, NO_ANSWER, readPluginJson, type ShellFailure } from '../shell';

/** The pay channels by the names that the phone uses. */
const PAYMENTS = ['ALIPAY', 'WXPAY', 'WXJSPAY'] as const;
export type Payment = (typeof PAYMENTS)[number];

export const isPayment = (name: unknown): name is Payment => PAYMENTS.includes(name as Payment);

async function askChannels(): Promise<unknown[]> {
  const answer = await askShell('x_thirdparty', 'getPaymentSupportList').catch(() => '');
  return answer ? (readPluginJson<unknown[]>('getPaymentSupportList', answer, Array.isArray) ?? []) : [];
}

/** The channels that the phone supports. One unknown name makes the whole answer unreadable. */
export async function getPaymentSupportList(): Promise<Payment[]> {
  const names = await askChannels();
  if (names.every(isPayment)) return names;
  logPluginError('getPaymentSupportList', 'JsonParse Error', JSON.stringify(names));
  return [];
}

/** Those of the phone's channels that pages know, however their names are spelled. */
export const getKnownPayments = async (): Promise<Payment[]> =>
  (await askChannels()).map((name) => String(name).toUpperCase()).filter(isPayment);

/** After "unknown" only the server can say whether the money is gone: ask it before anything is offered again. */
export type PaymentOutcome = 'paid' | 'not paid' | 'unknown';

/** Pays with what the server prepared for the channel. */
export const doPayment = (payment: Payment, payInfo: string): Promise<PaymentOutcome> =>
  askShell('x_thirdparty', 'doPayment', payment, payInfo).then(
    () => 'paid',
    ({ reason }: ShellFailure) => (reason === NO_ANSWER ? 'unknown' : 'not paid'),
  );
