import { fire } from './eventBus';
import { ToastEvent } from './events';
import { within } from './within';

/** Some phones never report that a toast was shown; what follows it must not wait for ever. */
const PATIENCE = 2000;

/** Phones show a text about so long. */
const IS_READ_FOR = 3000;
let isReadUntil = 0;
const goOn = () => {
  isReadUntil = 0;
};
for (const type of ['pointerdown', 'click', 'keydown', 'input']) addEventListener(type, goOn, true);

/** Whether the user still reads a text of this page, and has done nothing since. */
export const isBeingRead = (): boolean => Date.now() < isReadUntil;

/** Shows a short text at the bottom of the screen. Ends when the phone reports it. */
export async function toast(text: string): Promise<void> {
  isReadUntil = Date.now() + IS_READ_FOR;
  await within(PATIENCE, new Promise<void>((done) => fire(new ToastEvent(text, done))));
}

/** Shows it while the page gives way to another. The phone needs a moment to take it over. */
export async function toastAndLeave(text: string): Promise<void> {
  toast(text);
  await new Promise((resolve) => setTimeout(resolve, 200));
}
