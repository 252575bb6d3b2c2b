import { startCheckoutPage } from '../../domain/checkout/startCheckoutPage';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { recordTrial, trialKind } from './trialKind';

const shown = startCheckoutPage(trialKind, { afterCall: checkPointTask });
if (shown) recordTrial('try_daily_settlement', shown);
