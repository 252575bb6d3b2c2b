/** "Thu Jan 05 08:00:00 GMT+800 2017". */
const dateText = (date: Date): string =>
  date.toString().replace(/^(\w+ \w+ \d+) (\d+) (\S+) GMT([+-])0?(\d+).*/, '$1 $3 GMT$4$5 $2');

/** Half an emoji: cities send texts that were cut so. It can be neither signed nor read. */
const HALF_CHARACTER = /\p{Surrogate}/gu;

/** The parameters as the JSON text that servers read: their dates are not JavaScript's. */
export function requestBody(parameters: object): string {
  return JSON.stringify(parameters, function (this: Record<string, unknown>, key, value) {
    const given = this[key];
    if (given instanceof Date) return dateText(given);
    return typeof value === 'string' ? value.replace(HALF_CHARACTER, '\ufffd') : value;
  });
}
