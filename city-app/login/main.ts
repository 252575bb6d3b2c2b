import { startPage } from '../../framework/page/startPage';
import { LoginBizDriver } from './LoginBizDriver';
import { LoginPage } from './LoginPage';

const view = new LoginPage();
startPage({ view, driver: new LoginBizDriver(view) });
