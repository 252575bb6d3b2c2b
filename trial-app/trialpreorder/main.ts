import { startCheckoutPage } from '../../domain/checkout/startCheckoutPage';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { trialKind } from './trialKind';

startCheckoutPage(trialKind, { afterCall: checkPointTask });
