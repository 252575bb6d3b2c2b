import { fire } from '../../framework/runtime/eventBus';
import { ToastEvent } from '../../framework/runtime/events';
import { within } from '../../framework/runtime/within';

/** A phone that says nothing about its toast must not keep the user waiting. */
const LIMIT_MS = 2000;

/** Shows a toast. Ends when the phone reports it and the work beside it is done, or at the limit. */
export async function toastShown(message: string, work?: Promise<void>): Promise<void> {
  const toast = new Promise<void>((done) => fire(new ToastEvent(message, done)));
  await within(LIMIT_MS, Promise.all([toast, work]));
}
