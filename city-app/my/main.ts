import { appPlaces } from '../../domain/places/appPlaces';
import { PersonalInfoPlace } from '../../domain/places/cityPlaces';
import { goToPlace } from '../../framework/page/moduleLoader';
import { startPage } from '../../framework/page/startPage';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { MyView } from './MyView';
import { openRow } from './openRow';

const view = new MyView();
view.actions = {
  openUser() {
    if (checkLogin()) goToPlace(PersonalInfoPlace);
  },
  openRow,
};
startPage({
  view,
  driver: { onPageResume: () => view.requestUpdate() },
  places: appPlaces,
});
