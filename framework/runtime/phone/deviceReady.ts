import { fire } from '../eventBus';
import { DeviceReadyEvent } from '../events';
import { logMessage } from '../log';
import { within } from '../within';

declare global {
  interface Window {
    /** Scripts that documents carry themselves wait for one of these two. */
    isDeviceReady?: boolean;
    isShellReady?: boolean;
  }
}

let markReady: () => void;

/** Settles when the shell signals that its plugins can be called, however late that is. */
export const deviceReady = new Promise<void>((resolve) => {
  markReady = resolve;
});

export function markDeviceReady(): void {
  window.isDeviceReady = true;
  window.isShellReady = true;
  logMessage('DeviceReadyUtils', '@@@@onDeviceReady@@@@');
  markReady();
  fire(new DeviceReadyEvent());
}

/** Call it before the shell's bridge script loads. */
export function listenDeviceReady(): void {
  logMessage('DeviceReadyUtils', '@@@@listenDeviceReady@@@@');
  document.addEventListener('deviceready', markDeviceReady, { once: true });
}

const isReady = deviceReady.then(() => true);

/** Settles with true as soon as the shell can be called, with false after three seconds. */
export const waitForDevice = async (): Promise<boolean> => (await within(3000, isReady)) ?? false;
