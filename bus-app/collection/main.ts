import { startBusPage } from '../../domain/bus/host/startBusPage';
import { CollectionBizDriver } from './CollectionBizDriver';
import { CollectionView } from './CollectionView';

const view = new CollectionView();
startBusPage({ view, driver: new CollectionBizDriver(view) });
