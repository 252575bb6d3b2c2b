import { readServerTime } from '../../framework/runtime/texts/serverTime';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** Begun units count, as long as there are fewer than usual. 0 when the time is up; as many as usual without a deadline. */
function unitsLeft(deadline: string, unit: number, usual: number): number {
  const time = readServerTime(deadline)?.getTime();
  if (time === undefined) return usual;
  const whole = Math.trunc((time - Date.now()) / unit);
  if (whole < 0) return 0;
  return whole < usual ? whole + 1 : whole;
}

/** When an order closes that nobody pays. */
export function payCountdown(deadline: string): string {
  const minutes = unitsLeft(deadline, MINUTE, 30);
  return minutes ? `交易${minutes}分钟后自动关闭` : '订单已关闭';
}

/** When goods count as received that nobody has said anything of. */
export function receiptCountdown(deadline: string): string {
  const days = unitsLeft(deadline, DAY, 7);
  return days ? `${days}个工作日后自动确认收货` : '订单已自动确认';
}
