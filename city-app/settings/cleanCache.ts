import { showDialog } from '../../framework/runtime/phone/dialogs';
import { askShell } from '../../framework/runtime/phone/shell';
import { clearLocal } from '../../framework/runtime/store/localStore';
import { isNote } from '../../framework/runtime/store/recentNotes';
import { loadSessionAndUser, mirrorToShell, saveUserBean } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';

/** Set once the home page has shown its hint about notices. */
const HINT_SHOWN = 'hasShowNoticeDescImg';

/** Everything goes but the login, the hint, and what keeps users from paying twice. */
function clearStore(): void {
  // Pages above may have logged somebody in or out since this one was opened.
  loadSessionAndUser();
  clearLocal((key) => key === HINT_SHOWN || isNote(key));
  saveUserBean();
}

const cleanPhone = (): Promise<boolean> =>
  askShell('x_system', 'cleanCache').then(
    () => true,
    () => false,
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
