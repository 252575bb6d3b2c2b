import { loginPlace } from '../../domain/places/loginPlace';
import { startPage } from '../../framework/page/startPage';
import { LoginBizDriver } from './LoginBizDriver';
import { LoginPage } from './LoginPage';
import { pagesOfPlaces } from './pagesOfPlaces';

const page = pagesOfPlaces.get(loginPlace() ?? '');

if (page) {
  // A document of its own: the form's elements stay behind, and what that page needs is loaded only now.
  location.replace(`${page}.html${location.search}${location.hash}`);
} else {
  const view = new LoginPage();
  startPage({ view, driver: new LoginBizDriver(view) });
}
