import { askShellWhenReady, readPluginRecord } from './shell';

export interface DeviceInfo {
  imei: string;
  /** Client id for push messages. */
  cid: string;
  /** Version of the app. */
  ver: string;
}

/** What the phone says about itself; undefined when it says nothing. */
export async function getDeviceInfo(): Promise<DeviceInfo | undefined> {
  const text = await readPluginRecord('getDeviceInfo', askShellWhenReady('x_system', 'getDeviceInfo'));
  return text && { imei: text('imei'), cid: text('cid'), ver: text('ver') };
}
