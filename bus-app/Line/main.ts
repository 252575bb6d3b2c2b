import { lineName } from '../../framework/bus/lineName';
import { pageParameters } from '../../framework/bus/pageAddress';
import { startBusPage } from '../startBusPage';
import { LineBizDriver } from './LineBizDriver';
import { LineView } from './LineView';

document.title = lineName(pageParameters().NAME ?? '');
const view = new LineView();
startBusPage({ view, driver: new LineBizDriver(view) });
