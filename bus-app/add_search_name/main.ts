import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { startBusPage } from '../startBusPage';
import { changeEditedAddress } from '../stored/editedAddress';
import { RenameView } from './RenameView';

const view = new RenameView();
view.rename = (name) => {
  // Who types nothing keeps the old name.
  changeEditedAddress(() => (name.trim() ? { name } : {}));
  fire(new ModuleBackEvent());
};
startBusPage({ view, modal: true });
