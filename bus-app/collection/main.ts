import { startBusPage } from '../startBusPage';
import { CollectionBizDriver } from './CollectionBizDriver';
import { CollectionView } from './CollectionView';

const view = new CollectionView();
startBusPage({ view, driver: new CollectionBizDriver(view) });
