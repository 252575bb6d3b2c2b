import { fire } from './eventBus';
import { ModuleBackEvent, ToastEvent } from './events';

/** Says that all is done and closes the page, which leaves the toast to the page below. */
export async function toastAndGoBack(text: string): Promise<void> {
  fire(new ToastEvent(text));
  await new Promise((resolve) => setTimeout(resolve, 200));
  fire(new ModuleBackEvent());
}
