import { startBusPage } from '../../domain/bus/host/startBusPage';
import { CorrectionBizDriver } from './CorrectionBizDriver';
import { CorrectionView } from './CorrectionView';

const view = new CorrectionView();
startBusPage({ view, driver: new CorrectionBizDriver(view), forUsers: true });
