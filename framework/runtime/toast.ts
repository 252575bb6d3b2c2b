import { waitForDevice } from './deviceReady';
import { listen } from './eventBus';
import { ToastEvent } from './events';

declare global {
  interface Window {
    x_toast?: { showShortBottom(text: string, success: () => void, failure: () => void): void };
  }
}

/** Shows a short text as soon as the phone can; a phone that is not ready in time shows nothing. */
export async function showShortBottom(text: string, onToastDone?: () => void): Promise<void> {
  if (!(await waitForDevice())) return;
  const done = () => onToastDone?.();
  try {
    window.x_toast!.showShortBottom(text, done, done);
  } catch {
    // A phone without toasts must not stop the page.
  }
}

export const registerToast = () =>
  listen(ToastEvent, ({ text, onToastDone }) => {
    if (text) showShortBottom(text, onToastDone);
  });
