import { pointTaskList } from '../../contract/points';
import { rememberPhone } from '../../domain/account/loginPhone';
import { buildUndoneTaskMap } from '../../domain/points/buildUndoneTaskMap';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { saveUserBean, userBean } from '../../framework/runtime/session';
import { RefreshCustomerUserInfoEvent } from '../../framework/server/events';
import { post } from '../../framework/server/post';
import { toastShown } from './toastShown';

async function refreshUndoneTasks(): Promise<void> {
  const body = await post(pointTaskList, {}, { onFailure: () => true });
  if (body) buildUndoneTaskMap(body.LIST);
}

/** The end of every login: tells all who have to know, welcomes the user and closes the page. */
export async function completeLogin(phone = userBean.PHONE, message = '登录成功'): Promise<void> {
  Object.assign(userBean, { PHONE: phone, IS_LOGIN: '1', AUTH_LOGIN: '0' });
  saveUserBean();
  if (phone) rememberPhone(phone);
  fire(new RefreshCustomerUserInfoEvent());
  await toastShown(message, refreshUndoneTasks());
  fire(new ModuleBackEvent('', true));
}
