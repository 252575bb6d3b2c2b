import type { Logistics } from '../../contract/orders';
import { list, type Sent, text, whole } from '../../framework/server/sent';
import type { Step } from '../../framework/widgets/lists/StepList';

/** Where a parcel is. */
export interface Tracking {
  /** Undefined when the carrier does not say. */
  hasArrived?: boolean;
  carrier: string;
  number: string;
  phone: string;
  /** The newest comes first. */
  steps: readonly Step[];
}

export function readTracking(sent: Sent<Logistics>): Tracking {
  const isSigned = whole(sent.IS_SIGN);
  return {
    hasArrived: Number.isNaN(isSigned) ? undefined : isSigned === 1,
    carrier: text(sent.COMPANY_NAME),
    number: text(sent.LOGISTICS_NO),
    phone: text(sent.PHONE),
    steps: list(sent.LOGISTICS).map(({ STATUS, TIME }) => ({ text: text(STATUS), time: text(TIME) })),
  };
}
