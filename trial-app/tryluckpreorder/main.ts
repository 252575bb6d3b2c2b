import { startCheckoutPage } from '../../domain/checkout/startCheckoutPage';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { recordTries, triesKind } from './triesKind';

startCheckoutPage(triesKind, { afterCall: checkPointTask });

const shown = triesKind.first();
if (shown) recordTries('try_luck_settlement', shown);
