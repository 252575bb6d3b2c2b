import { askShell } from '../../framework/runtime/shell';
import { within } from '../../framework/runtime/within';

/** Some phones never say that they are done. */
const PATIENCE = 10_000;

let isChecking = false;

/** Lets the phone look for a newer version of the app. It tells the user itself. */
export async function checkAppVersion(): Promise<void> {
  if (isChecking) return;
  isChecking = true;
  await within(
    PATIENCE,
    askShell('x_system', 'checkAppVersion').catch(() => {}),
  );
  isChecking = false;
}
