import { clearLocal, readLocal, writeLocal } from '../../framework/runtime/localStore';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { loadSessionAndUser, mirrorToShell, saveUserBean } from '../../framework/runtime/session';
import { askShell } from '../../framework/runtime/shell';
import { toast } from '../../framework/runtime/toast';
import { within } from '../../framework/runtime/within';

/** Set once the home page has shown its hint about notices. */
const HINT_SHOWN = 'hasShowNoticeDescImg';

/** Some phones never say that they are done. */
const PATIENCE = 5000;

/** Everything goes but the login and the hint. */
function clearStore(): void {
  // Pages above may have logged somebody in or out since this one was opened.
  loadSessionAndUser();
  const wasHintShown = readLocal(HINT_SHOWN);
  clearLocal();
  saveUserBean();
  if (wasHintShown) writeLocal(HINT_SHOWN, 'true');
}

const cleanPhone = (): Promise<boolean | undefined> =>
  within(
    PATIENCE,
    askShell('x_system', 'cleanCache').then(
      () => true,
      () => false,
    ),
  );

/** Empties the web view's store and the phone's cache, if the user is sure. */
export async function cleanCache(): Promise<void> {
  if (!(await showDialog({ message: '确定要清除缓存?' }))) return;
  clearStore();
  const isClean = await cleanPhone();
  // The phone may have cleaned away who is logged in.
  loadSessionAndUser();
  mirrorToShell();
  toast(isClean ? '清除缓存成功' : '清除缓存失败,请重试');
}
