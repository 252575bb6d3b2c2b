/** The provinces' codes, with which every number begins. */
const PROVINCES =
  '11 12 13 14 15 21 22 23 31 32 33 34 35 36 37 41 42 43 44 45 46 50 51 52 53 54 61 62 63 64 65 71 81 82 83'.split(
    ' ',
  );

const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const CHECK_SIGNS = '10X98765432';

/** Whether there is such a day: "20010229" is none. */
function isDay(text: string): boolean {
  const [year, month, day] = [text.slice(0, 4), text.slice(4, 6), text.slice(6)].map(Number);
  const date = new Date(Date.UTC(year!, month! - 1, day));
  return date.toISOString().slice(0, 10).replaceAll('-', '') === text;
}

function checkSignOf(digits: string): string | undefined {
  const sum = WEIGHTS.reduce((all, weight, place) => all + weight * Number(digits[place]), 0);
  return CHECK_SIGNS[sum % CHECK_SIGNS.length];
}

/** Whether somebody can have this identity number: of 15 digits, or of 17 and a check sign, a digit or "X". */
export function isValidIdNumber(number: string): boolean {
  if (!PROVINCES.includes(number.slice(0, 2))) return false;
  // Of the years that two digits can mean only 1900 and 2000 differ in their days, and who was born in 1900 has died.
  if (/^\d{15}$/.test(number)) return isDay(`20${number.slice(6, 12)}`);
  return /^\d{17}[\dX]$/.test(number) && isDay(number.slice(6, 14)) && checkSignOf(number) === number[17];
}
