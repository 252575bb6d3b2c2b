import { appPlaces } from '../../domain/places/appPlaces';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { isLoggedIn } from '../../framework/runtime/session';
import { LoginEvent } from '../../framework/server/events';
import { startPage } from '../../framework/server/startPage';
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
