import { visitText } from '../../framework/runtime/store/visitText';

/** What this page is buying, as text; empty when that has ended. Ask interruptedPurchase what it says. */
export const purchaseNote = visitText('purchase', 'user');
