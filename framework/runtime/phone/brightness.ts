import { registerWithShell } from './shell';

let isRaised = false;

/** Makes the screen as bright as it gets, unless this page has done so already. */
export function raiseBrightnessOnce(): void {
  if (isRaised) return;
  isRaised = true;
  registerWithShell('x_system', 'improveBrightness');
}

/** Makes the screen as bright as it was. */
export function resetBrightnessIfRaised(): void {
  if (!isRaised) return;
  isRaised = false;
  registerWithShell('x_system', 'resetBrightness');
}
