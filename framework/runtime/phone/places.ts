import { askShell, logPluginError, readPluginRecord } from './shell';

/** A district that the user chose. */
export interface Area {
  pname: string;
  cname: string;
  aname: string;
  acode: string;
}

const areaOf = (text: (key: string) => string): Area => ({
  pname: text('pname'),
  cname: text('cname'),
  aname: text('aname'),
  acode: text('acode'),
});

/** Lets the user choose province, city and district; undefined when they cancel. */
export async function addressPicker(selectedCode = ''): Promise<Area | undefined> {
  const text = await readPluginRecord('AddressPicker', askShell('x_system', 'addressPicker', selectedCode));
  return text && areaOf(text);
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
  const text = await readPluginRecord('getCurrentPosition', askShell('x_location', 'getCurrentPosition'));
  return (
    text && {
      ...areaOf(text),
      longitude: text('longitude'),
      latitude: text('latitude'),
      poi: text('poi'),
      add: text('add'),
    }
  );
}

/** Whether location is on; undefined when the phone does not say. */
export async function isGPSOpen(): Promise<boolean | undefined> {
  const answer = await askShell('x_location', 'isGPSOpen').catch(() => undefined);
  if (answer === '') logPluginError('isGPSOpen', 'Json String Can Not Be Null', answer);
  return answer === undefined || answer === '' ? undefined : String(answer) === 'true';
}
