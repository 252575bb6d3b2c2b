import { startPage } from '../../framework/server/startPage';
import { framePlaces } from '../framePlaces';
import { HomeBizDriver } from './HomeBizDriver';
import { HomeView } from './HomeView';

const view = new HomeView();
startPage({ view, driver: new HomeBizDriver(view), places: framePlaces, dropRepeatedAddress: true });
