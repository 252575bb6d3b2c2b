import type { CardTypeInfo } from '../../../contract/applications';
import { IcCardType } from '../../../contract/cards';

const POSTAGE = { '0': 8, '1': 12 };

/** What each kind of card of plastic costs and offers, in yuan. */
export const cardTypes: Record<string, CardTypeInfo> = {
  [IcCardType.ordinary]: { DEPOSIT: 20, RECHARGE_AMOUNTS: [20, 50, 100], POSTAGE, RENT_BIKE_DEPOSIT: 200 },
  [IcCardType.pupils]: { DEPOSIT: 20, RECHARGE_AMOUNTS: [20, 50], POSTAGE, SCHOOL_LEVEL: '1' },
  [IcCardType.elders]: { DEPOSIT: 10, POSTAGE, RENT_BIKE_DEPOSIT: 200 },
  [IcCardType.love]: { DEPOSIT: 0 },
};
