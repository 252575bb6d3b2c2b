import type { TicketSku } from '../../contract/tickets';
import { fen, type Sent, text } from '../../framework/server/sent';

/** A kind of ticket that is on sale. Prices in fen. */
export interface TicketKind {
  id: string;
  /** What the ride costs, and what people know the kind by. */
  price: number;
  /** What is paid for it; NaN when the city does not say. */
  salePrice: number;
}

export function readTicketKind({ skuid, list_price, sale_price }: Sent<TicketSku>): TicketKind {
  const salePrice = fen(sale_price, Number.NaN);
  return { id: text(skuid), price: fen(list_price, salePrice), salePrice };
}
