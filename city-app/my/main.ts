import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { fire } from '../../framework/runtime/eventBus';
import { LoginEvent, ModuleLoadEvent } from '../../framework/runtime/events';
import { isLoggedIn } from '../../framework/runtime/session';
import { MyView } from './MyView';
import { openRow } from './openRow';

const view = new MyView();
view.actions = {
  openUser: () => fire(isLoggedIn() ? new ModuleLoadEvent(appPlaces.PersonalInfoPlace) : new LoginEvent()),
  openRow,
};
startPage({
  view,
  driver: { onPageResume: () => view.requestUpdate() },
  places: appPlaces,
  dropRepeatedAddress: true,
});
