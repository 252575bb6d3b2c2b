import { deviceReady, listenDeviceReady } from '../../../framework/runtime/deviceReady';
import { injectScript } from '../../../framework/server/pageDocument';

let begun = false;

/** Connects the page with the shell that shows it; settles when the shell can be called. */
export function shellReady(): Promise<void> {
  if (!begun) {
    begun = true;
    listenDeviceReady();
    injectScript('bridge.js');
  }
  return deviceReady;
}
