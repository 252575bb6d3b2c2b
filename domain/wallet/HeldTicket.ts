import { type HeldTicket, type Voucher as SentVoucher, TicketTerm } from '../../contract/wallet';
import { daysText, serverTimeText } from '../../framework/runtime/texts/serverTime';
import { type Sent, text, whole } from '../../framework/server/sent';
import { type OrderVoucher, readOrderVoucher, readVoucher, term, type Voucher } from './Voucher';

// Tickets that name who rides with them. Their "TYPE" says which of their times counts.

const dayText = (time: unknown) => serverTimeText(text(time), 'yyyy.MM.dd');

/** As the wallet lists the tickets of an order. */
export function readOrderTicket(
  sent: Sent<SentVoucher & Pick<HeldTicket, 'NAME' | 'TYPE'>>,
  isAmongSpent: boolean,
): OrderVoucher {
  const voucher = readOrderVoucher(sent, isAmongSpent);
  return {
    ...voucher,
    name: text(sent.NAME) || voucher.name,
    terms:
      whole(sent.TYPE) === TicketTerm.days
        ? term('截止时间: ', dayText(sent.USE_END))
        : term('领取时间: ', dayText(sent.GET_TIME)),
  };
}

function ticketTerms({ TYPE, USE_START, USE_END }: Sent<HeldTicket>): string[] {
  if (whole(TYPE) === TicketTerm.days)
    return term('有效时间 : ', daysText(text(USE_START), text(USE_END), ' — '));
  return whole(TYPE) === TicketTerm.fromADay ? term('领取时间 : ', dayText(USE_START)) : [];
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
