import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { BookMealConfirmBizDriver } from './BookMealConfirmBizDriver';
import { BookMealConfirmView } from './BookMealConfirmView';

const view = new BookMealConfirmView();
startPage({ view, driver: new BookMealConfirmBizDriver(view), places: appPlaces });
