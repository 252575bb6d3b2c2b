import { startBusPage } from '../startBusPage';
import { CorrectionBizDriver } from './CorrectionBizDriver';
import { CorrectionView } from './CorrectionView';

const view = new CorrectionView();
startBusPage({ view, driver: new CorrectionBizDriver(view) });
