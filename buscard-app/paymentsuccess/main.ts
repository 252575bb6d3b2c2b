import { checkPointTask } from '../../domain/points/checkPointTask';
import { rideResult } from '../../domain/results/rideResult';
import { startResultPage } from '../../domain/results/startResultPage';

const opened = new URLSearchParams(location.search);
const card = opened.has('bus') ? 'bus' : opened.has('staff') ? 'staff' : 'plain';

startResultPage({ ...rideResult(card), afterCall: checkPointTask });
