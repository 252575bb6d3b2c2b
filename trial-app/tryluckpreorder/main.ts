import { startCheckoutPage } from '../../domain/checkout/startCheckoutPage';
import { recordTries, triesKind } from './triesKind';

const shown = startCheckoutPage(triesKind);
if (shown) recordTries('try_luck_settlement', shown);
