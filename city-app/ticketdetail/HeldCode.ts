import type { VoucherCode } from '../../contract/wallet';
import { readVoucher, type Voucher } from '../../domain/wallet/Voucher';
import { serverTimeText } from '../../framework/runtime/serverTime';
import { type Sent, text } from '../../framework/server/sent';

/** One of the codes that came with an order. */
export interface HeldCode extends Voucher {
  /** What people tell it by. */
  number: string;
  /** What a reader reads. */
  code: string;
  /** Markup. */
  usage: string;
}

export function readHeldCode(sent: Sent<VoucherCode>): HeldCode {
  const number = text(sent.CODE);
  return {
    ...readVoucher(sent),
    received: serverTimeText(text(sent.GET_TIME), 'yyyy-MM-dd HH:mm'),
    number,
    code: text(sent.QRCODE_CNO) || number,
    usage: text(sent.USEAGE),
  };
}

/** The codes on the screen with what the city says of them by now. What was spent never serves again. */
export const renewCodes = (shown: readonly HeldCode[], now: readonly HeldCode[]): HeldCode[] =>
  shown.map((code) => (!code.spent && now.find(({ number }) => number === code.number)) || code);
