import { isRecord } from '../isRecord';
import { askShell, readPluginJson } from '../shell';

export interface DeviceInfo {
  imei: string;
  /** Client id for push messages. */
  cid: string;
  /** Version of the app. */
  ver: string;
}

/** What the phone says about itself; undefined when it says nothing. */
export async function getDeviceInfo(): Promise<DeviceInfo | undefined> {
  const answer = await askShell('x_system', 'getDeviceInfo').catch(() => undefined);
  if (answer === undefined) return undefined;
  const record = readPluginJson<Record<string, unknown>>('getDeviceInfo', answer, isRecord);
  const text = (key: string) => String(record?.[key] ?? '');
  return record && { imei: text('imei'), cid: text('cid'), ver: text('ver') };
}
