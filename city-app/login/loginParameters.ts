import type { LoginParameters } from '../../contract/account';
import { textGlobal } from '../../framework/runtime/globals';
import { type DeviceInfo, getDeviceInfo } from '../../framework/runtime/phone/deviceInfo';

let device: DeviceInfo = { imei: '', cid: '', ver: '' };

/** Asks the phone early, so that no login ever waits for it. */
export async function loadDeviceInfo(): Promise<void> {
  device = (await getDeviceInfo()) ?? device;
}

/** What every way in tells about the phone. */
export const loginParameters = (): LoginParameters => ({
  SOURCE: textGlobal('source'),
  IMEI: device.imei,
  CID: device.cid,
  VER: device.ver,
});
