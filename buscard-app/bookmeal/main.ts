import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { BookMealBizDriver } from './BookMealBizDriver';
import { BookMealView } from './BookMealView';

const view = new BookMealView();
startPage({ view, driver: new BookMealBizDriver(view), places: appPlaces });
