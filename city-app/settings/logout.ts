import { logOut } from '../../contract/account';
import { SERVER_FAULTS } from '../../contract/replyCodes';
import { forgetUser } from '../../framework/page/loginRequired';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { tellShell } from '../../framework/runtime/phone/shell';
import { loadSessionAndUser } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { errorTexts } from '../../framework/server/errorTexts';
import {
  type CallFailure,
  HTTPException,
  isLoginRefusal,
  type KQException,
} from '../../framework/server/failures';
import { post } from '../../framework/server/post';

/** The operator's words for a refusal, else the city's. */
async function explainRefusal({ code, message }: KQException): Promise<void> {
  const texts = await errorTexts('../strings.xml');
  toast(texts.find(({ key, text }) => key === code && text)?.text ?? message);
}

/** Says why the user is still logged in. False for a fault of the server, which the usual report explains. */
function explain(failure: CallFailure): boolean {
  if (failure instanceof HTTPException) {
    toast(failure.status === -1 ? '网络请求超时,请重试' : `网络请求失败,请重试${failure.status}`);
  } else {
    if (SERVER_FAULTS.includes(failure.code)) return false;
    explainRefusal(failure);
  }
  return true;
}

/** Ends the session at the city. Gives whether that is done. */
async function endSession(): Promise<boolean> {
  let wasOver = false;
  const body = await post(
    logOut,
    {},
    {
      onFailure(failure) {
        // The city no longer knows the session: what the user wants is so already.
        wasOver = isLoginRefusal(failure);
        return wasOver || explain(failure);
      },
    },
  );
  return wasOver || body !== undefined;
}

/** Logs the user out, if they are sure, and leaves nothing of theirs on the phone. */
export async function logout(): Promise<void> {
  const isSure = await showDialog({
    message: '退出当前账号将无法使用云卡、购买试客产品、享受会员优惠！',
    confirm: '确认退出',
  });
  if (!isSure) return;
  // Somebody else may have logged in on a page above since this one was opened.
  loadSessionAndUser();
  if (!(await endSession())) return;
  forgetUser();
  tellShell('x_customerservice', 'logout');
  // The phone hears of it before the page closes.
  await new Promise((done) => setTimeout(done, 200));
  fire(new ModuleBackEvent());
}
