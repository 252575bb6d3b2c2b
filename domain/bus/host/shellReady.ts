import { deviceReady, listenDeviceReady } from '../../../framework/runtime/deviceReady';
import { injectScript } from '../../../framework/server/pageDocument';

/** Connects the page with the shell that shows it; settles when the shell can be called. */
export function shellReady(): Promise<void> {
  listenDeviceReady();
  injectScript('bridge.js');
  return deviceReady;
}
