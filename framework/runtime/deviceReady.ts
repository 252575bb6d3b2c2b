import { fire } from './eventBus';
import { DeviceReadyEvent } from './events';
import { logMessage } from './log';

declare global {
  interface Window {
    /** Scripts that documents carry themselves wait for one of these two. */
    isDeviceReady?: boolean;
    isShellReady?: boolean;
  }
}

let ready = false;
let markReady: () => void;

/** Settles when the shell signals that its plugins can be called, however late that is. */
export const deviceReady = new Promise<void>((resolve) => {
  markReady = resolve;
});

export function markDeviceReady(): void {
  if (ready) return;
  ready = true;
  window.isDeviceReady = true;
  window.isShellReady = true;
  logMessage('DeviceReadyUtils', '@@@@onDeviceReady@@@@');
  markReady();
  fire(new DeviceReadyEvent());
}

/** Call it before the shell's bridge script loads. */
export function listenDeviceReady(): void {
  document.addEventListener('deviceready', markDeviceReady);
}

/** Whether the shell can be called: at once when it can, else as soon as it can, false after the limit. */
export function waitForDevice(limitMs = 3000): Promise<boolean> {
  if (ready) return Promise.resolve(true);
  return new Promise((resolve) => {
    const giveUp = setTimeout(() => resolve(false), limitMs);
    deviceReady.then(() => {
      clearTimeout(giveUp);
      resolve(true);
    });
  });
}
