import { isRecord } from '../isRecord';
import { askShell, readPluginJson } from '../shell';

/** A district that the user chose. */
export interface Area {
  pname: string;
  cname: string;
  aname: string;
  acode: string;
}

const textOf = (record: Record<string, unknown>, key: string) => String(record[key] ?? '');

const areaOf = (record: Record<string, unknown>): Area => ({
  pname: textOf(record, 'pname'),
  cname: textOf(record, 'cname'),
  aname: textOf(record, 'aname'),
  acode: textOf(record, 'acode'),
});

/** Lets the user choose province, city and district; undefined when they cancel. */
export async function addressPicker(selectedCode = ''): Promise<Area | undefined> {
  const answer = await askShell('x_system', 'addressPicker', selectedCode).catch(() => undefined);
  if (answer === undefined) return undefined;
  const record = readPluginJson<Record<string, unknown>>('AddressPicker', answer, isRecord);
  return record && areaOf(record);
}

/** Where the phone is. */
export interface Position extends Area {
  longitude: string;
  latitude: string;
  /** Nearest place of interest. */
  poi: string;
  /** Street address. */
  add: string;
}

/** Asks for the position; undefined when there is none. The location service must have been started. */
export async function getCurrentPosition(): Promise<Position | undefined> {
  const answer = await askShell('x_location', 'getCurrentPosition').catch(() => undefined);
  if (answer === undefined) return undefined;
  const record = readPluginJson<Record<string, unknown>>('getCurrentPosition', answer, isRecord);
  return (
    record && {
      ...areaOf(record),
      longitude: textOf(record, 'longitude'),
      latitude: textOf(record, 'latitude'),
      poi: textOf(record, 'poi'),
      add: textOf(record, 'add'),
    }
  );
}

/** Whether location is on; undefined when the phone does not say. */
export async function isGPSOpen(): Promise<boolean | undefined> {
  const answer = await askShell('x_location', 'isGPSOpen').catch(() => undefined);
  if (answer === undefined) return undefined;
  return readPluginJson<boolean>('isGPSOpen', answer, (value) => typeof value === 'boolean');
}
