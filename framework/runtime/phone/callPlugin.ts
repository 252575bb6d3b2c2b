import type { EnterRow } from '../globals';
import { appSession, userBean } from '../store/session';
import { toast } from '../toast';
import { isSecondTap } from './secondTap';
import { askShell, logPluginError, type ShellFailure } from './shell';

/** What a plugin may be told about the user. */
const userValue = (name: string): string =>
  ({ USERID: userBean.USER_ID, APPSESSION: appSession.id })[name] ?? '';

/** Opens something of the phone's own, such as a configured row names it. */
export async function callPlugin({ varName, funName, params }: Required<EnterRow>['plugin']): Promise<void> {
  if (isSecondTap(`${varName}.${funName}`)) return;
  try {
    // The configuration names plugins that the app's own list may lack; this one stands for all of them.
    const [service, action] = [varName as 'x_thirdparty', funName as 'openCardRecharge'];
    await askShell(service, action, ...(params.map(userValue) as [string, string]));
  } catch (failure) {
    const { asked, reason } = failure as ShellFailure;
    logPluginError('plugin', '调用插件失败', reason);
    // Not a choice of the user's: the phone is not ready, or has no such plugin.
    if (!asked || reason instanceof TypeError) toast('该功能暂时无法使用');
  }
}
