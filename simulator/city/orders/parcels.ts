import type { Logistics } from '../../../contract/orders';
import { timeText } from '../times';

interface Carrier {
  COMPANY_ID: string;
  COMPANY_NAME: string;
  PHONE: string;
}

export const carriers: [Carrier, ...Carrier[]] = [
  { COMPANY_ID: 'HLKD', COMPANY_NAME: '泓岭快递', PHONE: '980-95501' },
  { COMPANY_ID: 'QLWL', COMPANY_NAME: '青澜物流', PHONE: '980-95502' },
  { COMPANY_ID: 'SYSD', COMPANY_NAME: '山野速递', PHONE: '980-95503' },
];

export interface Parcel {
  number: string;
  carrier: Carrier;
  time: Date;
}

const HOUR = 3600_000;

/** Hours after it was sent, and what happens to a parcel. */
const way: [number, string][] = [
  [0, '包裹已揽收'],
  [5, '到达泓岭分拨中心'],
  [13, '离开泓岭分拨中心，发往目的地'],
  [21, '派送中，派件员小李 13800000000，请保持电话畅通'],
  [26, '已签收，感谢使用'],
];

/** Where a parcel is by now. */
export function logistics({ number, carrier, time }: Parcel, now: Date): Logistics {
  const passed = way.map(([hours, STATUS]) => ({ STATUS, time: new Date(time.getTime() + hours * HOUR) }));
  const records = passed.filter((one) => one.time <= now).reverse();
  return {
    IS_SIGN: records.length === way.length ? 1 : 0,
    COMPANY_NAME: carrier.COMPANY_NAME,
    PHONE: carrier.PHONE,
    LOGISTICS_NO: number,
    LOGISTICS: records.map(({ STATUS, time }) => ({ STATUS, TIME: timeText(time) })),
  };
}
