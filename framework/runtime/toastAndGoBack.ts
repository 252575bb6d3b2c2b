import { fire } from './eventBus';
import { ModuleBackEvent } from './events';
import { toastAndLeave } from './toast';

/**
 * Says that all is done and closes the page, which leaves the toast to the page below. What the user has to see
 * before the page closes comes as "meanwhile".
 */
export async function toastAndGoBack(
  text: string,
  meanwhile?: Promise<void>,
  backText?: string,
): Promise<void> {
  await Promise.all([toastAndLeave(text), meanwhile]);
  fire(new ModuleBackEvent(backText));
}
