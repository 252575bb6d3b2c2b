import { fire } from './eventBus';
import { ModuleBackEvent, ToastEvent } from './events';

/**
 * Says that all is done and closes the page, which leaves the toast to the page below. What the user has to see
 * before the page closes comes as "meanwhile".
 */
export async function toastAndGoBack(text: string, meanwhile?: Promise<void>): Promise<void> {
  fire(new ToastEvent(text));
  await Promise.all([new Promise((resolve) => setTimeout(resolve, 200)), meanwhile]);
  fire(new ModuleBackEvent());
}
