import { startBusPage } from '../../domain/bus/host/startBusPage';
import { lineName } from '../../domain/bus/lines/lineName';
import { pageParameters } from '../../domain/bus/pageAddress';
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
