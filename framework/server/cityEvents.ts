import { listen } from '../runtime/eventBus';
import { ModuleBackEvent, ModuleLoadEvent } from '../runtime/events';
import { goBack } from '../runtime/routers';
import { userBean } from '../runtime/session';
import { tellShell } from '../runtime/shell';
import { LoginEvent, PushOutPageEvent, RecordEvent, RefreshCustomerUserInfoEvent } from './events';
import { onLoginRequired } from './loginRequired';
import { goToPlace, loadModule } from './moduleLoader';
import { pushOutPage } from './outPage';
import { leavePage } from './visit';

/** An outside target learns when it was opened and by whom it was recommended. */
function openOutside(target: string): void {
  if (/baidu/i.test(target)) return;
  const code = userBean.REFERAL_CODE && `&code=${userBean.REFERAL_CODE}`;
  location.href = encodeURI(`${target}${target.includes('?') ? '&' : '?'}t=${Date.now()}${code}`);
}

function openModuleTarget({ target }: ModuleLoadEvent): void {
  if (typeof target !== 'string') goToPlace(target);
  else if (/^(http|kqapp:\/\/)/i.test(target)) openOutside(target);
  else loadModule(target);
}

const onRecordEvent = ({ eventId, information }: RecordEvent) =>
  tellShell('x_thirdparty', 'doRecordEvent', eventId, JSON.stringify(information), 1);

const refreshCustomerUserInfo = () =>
  tellShell(
    'x_customerservice',
    'setUserInfo',
    userBean.USER_ID,
    userBean.NICK_NAME,
    userBean.PHONE,
    userBean.ICON,
  );

/** Page code says what happened; this does what follows. */
export function registerCityHandlers(): void {
  listen(LoginEvent, onLoginRequired);
  listen(ModuleLoadEvent, openModuleTarget);
  listen(ModuleBackEvent, ({ backText, inFlag }) => leavePage(() => goBack(backText, inFlag)));
  listen(RecordEvent, onRecordEvent);
  listen(RefreshCustomerUserInfoEvent, refreshCustomerUserInfo);
  listen(PushOutPageEvent, pushOutPage);
}
