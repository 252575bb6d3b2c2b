import { startCheckoutPage } from '../../domain/checkout/startCheckoutPage';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { recordTries, triesKind } from './triesKind';

const shown = startCheckoutPage(triesKind, { afterCall: checkPointTask });
if (shown) recordTries('try_luck_settlement', shown);
