import { pageText } from '../../framework/runtime/store/pageText';

/** What this page is buying, as text; empty when that has ended. Ask interruptedPurchase what it says. */
export const purchaseNote = pageText('purchase', 'user');
