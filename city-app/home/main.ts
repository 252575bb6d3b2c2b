import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { HomeBizDriver } from './HomeBizDriver';
import { HomeView } from './HomeView';

const view = new HomeView();
startPage({ view, driver: new HomeBizDriver(view), places: appPlaces });
