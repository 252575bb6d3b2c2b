import { startCheckoutPage } from '../../domain/checkout/startCheckoutPage';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { recordTrial, trialKind } from './trialKind';

startCheckoutPage(trialKind, { afterCall: checkPointTask });

const shown = trialKind.first();
if (shown) recordTrial('try_daily_settlement', shown);
