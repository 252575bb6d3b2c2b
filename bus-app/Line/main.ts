import { lineName } from '../../framework/bus/lineName';
import { pageParameters } from '../../framework/bus/pageAddress';
import { startBusPage } from '../startBusPage';
import { LineAdsBizDriver } from './LineAdsBizDriver';
import { LineAdsView } from './LineAdsView';
import { LineBizDriver } from './LineBizDriver';
import { LineView } from './LineView';

document.title = lineName(pageParameters().NAME ?? '');
const view = new LineView();
const ads = new LineAdsView();
view.append(ads);
startBusPage({ view, driver: new LineBizDriver(view) });
new LineAdsBizDriver(ads).load();
