import { askShell } from '../../framework/runtime/phone/shell';

let isChecking = false;

/** Lets the phone look for a newer version of the app. It tells the user itself. */
export async function checkAppVersion(): Promise<void> {
  if (isChecking) return;
  isChecking = true;
  await askShell('x_system', 'checkAppVersion').catch(() => {});
  isChecking = false;
}
