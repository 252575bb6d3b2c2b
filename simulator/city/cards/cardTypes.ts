import type { CardTypeInfo } from '../../../contract/applications';

const POSTAGE = { '0': 8, '1': 12 };

/** What each kind of card of plastic costs and offers, in yuan. */
export const cardTypes: Record<string, CardTypeInfo> = {
  '0': { DEPOSIT: 20, RECHARGE_AMOUNTS: [20, 50, 100], POSTAGE, RENT_BIKE_DEPOSIT: 200 },
  '1': { DEPOSIT: 20, RECHARGE_AMOUNTS: [20, 50], POSTAGE, SCHOOL_LEVEL: '1' },
  '2': { DEPOSIT: 10, POSTAGE, RENT_BIKE_DEPOSIT: 200 },
  '3': { POSTAGE },
};
