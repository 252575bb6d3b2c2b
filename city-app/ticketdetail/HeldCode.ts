import { type HeldTicket, ticketCodes, type VoucherCode, voucherCodes } from '../../contract/wallet';
import { readHeldTicket } from '../../domain/wallet/HeldTicket';
import { readVoucher, term, type Voucher } from '../../domain/wallet/Voucher';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { type CallOptions, post } from '../../framework/server/post';
import { list, type Sent, text } from '../../framework/server/sent';

/** One of the codes that came with an order. */
export interface HeldCode extends Voucher {
  /** What people tell it by. */
  number: string;
  /** What a reader reads. */
  code: string;
  /** Markup. */
  usage: string;
}

const readCode = (sent: Sent<VoucherCode | HeldTicket>, number: string) => ({
  number,
  code: text(sent.QRCODE_CNO) || number,
  usage: text(sent.USEAGE),
});

export function readHeldCode(sent: Sent<VoucherCode>): HeldCode {
  const voucher = readVoucher(sent);
  const received = serverTimeText(text(sent.GET_TIME), 'yyyy-MM-dd HH:mm');
  return {
    ...voucher,
    ...readCode(sent, text(sent.CODE)),
    terms: [...term('领取时间：', received), ...voucher.terms],
  };
}

/** Asks for the codes of an order: undefined when that failed. */
export type AskCodes = (orderNo: string, options?: CallOptions) => Promise<HeldCode[] | undefined>;

export const askCodes: AskCodes = async (orderNo, options) => {
  const body = await post(voucherCodes, { ORDER_NO: orderNo }, options);
  return body && list(body.LIST).map(readHeldCode);
};

export const askTickets: AskCodes = async (orderNo, options) => {
  const body = await post(ticketCodes, { ORDER_NO: orderNo }, options);
  return (
    body &&
    list(body.LIST).map((sent) => ({
      ...readHeldTicket(sent),
      ...readCode(sent, text(sent.CNO)),
    }))
  );
};

/** The codes on the screen with what the city says of them by now. What was spent never serves again. */
export const renewCodes = (shown: readonly HeldCode[], now: readonly HeldCode[]): HeldCode[] =>
  shown.map((code) => (!code.spent && now.find(({ number }) => number === code.number)) || code);
