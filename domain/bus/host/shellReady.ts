import { injectScript } from '../../../framework/page/pageDocument';
import { deviceReady, listenDeviceReady } from '../../../framework/runtime/phone/deviceReady';

/** Connects the page with the shell that shows it; settles when the shell can be called. */
export function shellReady(): Promise<void> {
  listenDeviceReady();
  injectScript('bridge.js');
  return deviceReady;
}
