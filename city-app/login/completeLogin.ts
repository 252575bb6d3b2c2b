import { rememberPhone } from '../../domain/account/loginPhone';
import { loadUndoneTasks } from '../../domain/points/loadUndoneTasks';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent, RefreshCustomerUserInfoEvent } from '../../framework/runtime/events';
import { saveUserBean, userBean } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { within } from '../../framework/runtime/within';
import { withValues } from '../../framework/runtime/withValues';

/** How long the page still waits for the list of tasks. A page that needs it later asks by itself. */
const PATIENCE = 500;

/** The end of every login: tells all who have to know, welcomes the user and closes the page. */
export async function completeLogin(phone = userBean.PHONE, message = '登录成功'): Promise<void> {
  withValues(userBean, { PHONE: phone, IS_LOGIN: '1', AUTH_LOGIN: '0' });
  saveUserBean();
  if (phone) rememberPhone(phone);
  fire(new RefreshCustomerUserInfoEvent());
  const tasks = loadUndoneTasks();
  await toast(message);
  await within(PATIENCE, tasks);
  fire(new ModuleBackEvent('', true));
}
