import { waitForDevice } from './deviceReady';

declare global {
  interface Window {
    x_toast?: { showShortBottom(text: string, success: () => void, failure: () => void): void };
  }
}

/** Shows a short text as soon as the phone can, and ends when it says so; one that is not ready in time shows none. */
export async function showShortBottom(text: string): Promise<void> {
  if (!(await waitForDevice())) return new Promise(() => {});
  try {
    await new Promise<void>((done) => window.x_toast!.showShortBottom(text, done, done));
  } catch {
    // A phone without toasts must not stop the page.
  }
}
