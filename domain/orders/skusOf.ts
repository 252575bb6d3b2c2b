import { list, type Sent, type SentList } from '../../framework/server/sent';

/** All goods of an order, whichever store they come from. */
export const skusOf = <Sku extends object>(stores: SentList<{ SKU_LIST: Sku[] }> | undefined): Sent<Sku>[] =>
  list(stores).flatMap(({ SKU_LIST }) => list(SKU_LIST as SentList<Sku> | undefined));
