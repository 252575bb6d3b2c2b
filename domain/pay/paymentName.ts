import { PayMode } from '../../contract/payTypes';
import { type Sent, text, whole } from '../../framework/server/sent';
import { payLooks } from './payLooks';

/** What an order was paid with. */
export function paymentName({ PAYMENT, PAY_MODE }: Sent<{ PAYMENT: string; PAY_MODE: number }>): string {
  if (whole(PAY_MODE) === PayMode.beans) return '试豆';
  return Object.entries(payLooks).find(([payment]) => payment === text(PAYMENT))?.[1].name ?? '';
}
