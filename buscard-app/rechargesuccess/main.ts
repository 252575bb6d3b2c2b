import { rechargeResult } from '../../domain/results/rechargeResult';
import { startResultPage } from '../../domain/results/startResultPage';

startResultPage(rechargeResult());
