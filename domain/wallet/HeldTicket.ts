import { type HeldTicket, type Voucher as SentVoucher, TicketTerm } from '../../contract/wallet';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { type Sent, text, whole } from '../../framework/server/sent';
import { type OrderVoucher, readOrderVoucher, readVoucher, type Voucher } from './Voucher';

// Tickets that name who rides with them. Their "TYPE" says which of their times counts.

const dayText = (time: unknown) => serverTimeText(text(time), 'yyyy.MM.dd');

/** As the wallet lists the tickets of an order. */
export function readOrderTicket(sent: Sent<SentVoucher & Pick<HeldTicket, 'NAME' | 'TYPE'>>): OrderVoucher {
  const voucher = readOrderVoucher(sent);
  return {
    ...voucher,
    name: text(sent.NAME) || voucher.name,
    terms: [
      whole(sent.TYPE) === TicketTerm.days
        ? `截止时间: ${dayText(sent.USE_END)}`
        : `领取时间: ${dayText(sent.GET_TIME)}`,
    ],
  };
}

function ticketTerms({ TYPE, USE_START, USE_END }: Sent<HeldTicket>): string[] {
  const start = dayText(USE_START);
  if (whole(TYPE) === TicketTerm.days) return [`有效时间 : ${start} — ${dayText(USE_END)}`];
  return whole(TYPE) === TicketTerm.fromADay ? [`领取时间 : ${start}`] : [];
}

/** As it stands above its own code. */
export function readHeldTicket(sent: Sent<HeldTicket>): Voucher {
  const voucher = readVoucher(sent);
  return {
    ...voucher,
    name: text(sent.NAME) || voucher.name,
    kind: text(sent.TRAVEL_PERSON),
    terms: ticketTerms(sent),
  };
}
