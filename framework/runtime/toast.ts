import { fire } from './eventBus';
import { ToastEvent } from './events';
import { within } from './within';

/** Some phones never report that a toast was shown; what follows it must not wait for ever. */
const PATIENCE = 2000;

/** Shows a short text at the bottom of the screen. Ends when the phone reports it. */
export async function toast(text: string): Promise<void> {
  await within(PATIENCE, new Promise<void>((done) => fire(new ToastEvent(text, done))));
}

/** Shows it while the page gives way to another. The phone needs a moment to take it over. */
export async function toastAndLeave(text: string): Promise<void> {
  toast(text);
  await new Promise((resolve) => setTimeout(resolve, 200));
}
