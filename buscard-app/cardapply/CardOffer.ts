import type { ApplicationFee, CardApplicationForm, CardTypeInfo } from '../../contract/applications';
import { number, type Sent, text, texts } from '../../framework/server/sent';

type Area = CardApplicationForm['POSTAGE'];

/** What a kind of card costs and offers. Amounts in yuan. */
export interface CardOffer {
  /** The city says what the card costs, be it 0. */
  isPriced: boolean;
  deposit: number;
  rechargeAmounts: number[];
  /** Postage by area. */
  postage: Partial<Record<Area, number>>;
  bikeDeposit: number;
  /** Pupils say how far they are. */
  asksSchool: boolean;
}

/** What the user has chosen. What is no longer offered counts as not chosen: the first offer is in force then. */
export interface CardChoice {
  rechargeAmount?: number;
  area?: Area;
  rentsBike: boolean;
  /** 1 to 3, the lowest first. */
  school: number;
}

export function readCardOffer(sent: Sent<CardTypeInfo>): CardOffer {
  const postage: CardOffer['postage'] = {};
  for (const area of [0, 1] as const) {
    const fee = number(sent.POSTAGE?.[area], Number.NaN);
    if (!Number.isNaN(fee)) postage[area] = fee;
  }
  return {
    isPriced: [sent.DEPOSIT, sent.RECHARGE_AMOUNTS, sent.POSTAGE].some((fee) => text(fee)),
    deposit: number(sent.DEPOSIT),
    rechargeAmounts: texts(sent.RECHARGE_AMOUNTS).map((amount) => number(amount)),
    postage,
    bikeDeposit: number(sent.RENT_BIKE_DEPOSIT),
    asksSchool: !['', 'null'].includes(text(sent.SCHOOL_LEVEL)),
  };
}

/** The areas that cards are sent to. */
export const areasOf = ({ postage }: CardOffer): Area[] =>
  ([0, 1] as const).filter((area) => postage[area] !== undefined);

const inForce = <Value>(offered: Value[], chosen: Value | undefined): Value | undefined =>
  offered.find((value) => value === chosen) ?? offered[0];

/** What is in force of a choice, as an application says it, and what that costs. */
export function applyChoice(offer: CardOffer, choice: CardChoice) {
  const area = inForce(areasOf(offer), choice.area) ?? 0;
  const parts = {
    DEPOSIT: offer.deposit,
    RECHARGE_AMOUNT: inForce(offer.rechargeAmounts, choice.rechargeAmount) ?? 0,
    RENT_BIKE_DEPOSIT: choice.rentsBike ? offer.bikeDeposit : 0,
  };
  return {
    request: {
      RENT_BIKE: choice.rentsBike ? 1 : 0,
      POSTAGE: area,
      // Also for cards that are not for pupils.
      ...(choice.school === 1 && { SCHOOL_LEVEL: 1 }),
      ...parts,
    } satisfies Partial<CardApplicationForm>,
    fee: { ...parts, POSTAGE_FEE: offer.postage[area] ?? 0 } satisfies Partial<ApplicationFee>,
  };
}
