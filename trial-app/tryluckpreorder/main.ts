import { startCheckoutPage } from '../../domain/checkout/startCheckoutPage';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { countTries, triesKind } from './triesKind';

startCheckoutPage(triesKind, { afterCall: checkPointTask });

const shown = triesKind.first();
if (shown) countTries('try_luck_settlement', shown);
