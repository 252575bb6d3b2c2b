/** Keys whose texts are names, in the city's records and in the phone's. */
const NAMES = /(name|title|station$|addr|poi$)(?!_id$)/i;

const LENGTH = 30;
const REST = '（泓岭市东部新城综合交通换乘枢纽及公共服务中心北侧）';

const stretch = (text: unknown) => (typeof text === 'string' && text ? text.padEnd(LENGTH, REST) : text);

/** JSON text with names of 30 characters; any other text as it is. */
export function withLongNames(json: string): string {
  try {
    const long = JSON.parse(json, (key, value) => {
      if (!NAMES.test(key)) return value;
      return Array.isArray(value) ? value.map(stretch) : stretch(value);
    });
    return JSON.stringify(long);
  } catch {
    return json;
  }
}
