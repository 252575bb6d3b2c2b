/** Keys whose texts are names, in the city's records and in the phone's. */
const NAMES = /(name|title|station$|addr|poi$)(?!_id$)/i;

const LENGTH = 30;
const PLACE = '泓岭市东部新城综合交通换乘枢纽及市民公共服务中心北侧入口';

/** "12路（泓岭市东部新城综合交通换乘枢纽及市民公共服务）" */
function stretch(text: unknown): unknown {
  const room = LENGTH - 2 - String(text).length;
  return typeof text === 'string' && text && room > 0 ? `${text}（${PLACE.slice(0, room)}）` : text;
}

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
