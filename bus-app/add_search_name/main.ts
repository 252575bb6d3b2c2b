import { startBusPage } from '../../domain/bus/host/startBusPage';
import { changeSavedAddress } from '../../domain/bus/routes/editedSavedAddress';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { RenameView } from './RenameView';

const view = new RenameView();
view.rename = (name) => {
  // Who types nothing keeps the old name.
  changeSavedAddress(() => (name.trim() ? { name } : {}));
  fire(new ModuleBackEvent());
};
startBusPage({ view, modal: true });
