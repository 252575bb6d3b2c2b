import { CardState } from '../../../contract/cards';
import type { City } from '../answer';
import { lines } from '../bus/lines';
import { orderNo } from '../orderNo';
import { type CityUser, chen, wang } from '../Residents';
import { rideBeans } from './gifts';
import { PhoneCard } from './PhoneCard';
import { liveADay } from './pastTrades';
import { rechargeCoupon } from './rechargeCoupons';
import { ride } from './ride';

const { password } = wang;

/** Residents by what became of their card. All but the last log in with the same password. */
export const holders = {
  /** Rides on most days, and has coupons. */
  rider: { ...wang, state: CardState.open },
  /** Has no money on the card. */
  newcomer: { ...chen, state: CardState.open },
  /** Has the card of the staff too. */
  driver: { phone: '13700137000', nickname: '刘芳', password, state: CardState.open },
  frozen: { phone: '13600136000', nickname: '赵志强', password, state: CardState.frozen },
  withoutCard: { phone: '13500135000', nickname: '孙悦', password, state: CardState.notOpened },
  /** Has applied for the card, and waits. */
  applicant: { phone: '13400134000', nickname: '周敏', password, state: CardState.applied },
  /** Has applied for the card, and was refused. */
  refused: { phone: '13300133000', nickname: '何静', password, state: CardState.applied },
  /** Came by text message, and has set no password yet. */
  withoutPassword: { phone: '13200132000', nickname: '吴桐', state: CardState.open },
};

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const HISTORY_DAYS = 80;
const WELFARE = 2;
const RECHARGE = 5;

/** Rides on most days, and money whenever there is little left. */
function liveWith(card: PhoneCard, now: Date): void {
  const topUp = card.kind === 'zdk_staffcard' ? WELFARE : RECHARGE;
  for (let day = HISTORY_DAYS; day > 0; day--) {
    const time = new Date(now.getTime() - day * DAY - ((day * 53) % 240) * MINUTE);
    if (card.balance < 5_00) card.move({ orderNo: orderNo(time), type: topUp, time, amount: 50_00 });
    if (day % 7 > 1) ride(card, lines[day % 5]!, time);
  }
}

/** Takes the beans of every ride, and has spent some. */
function collectBeans({ cards, beans }: CityUser, now: Date): void {
  const ago = (days: number) => new Date(now.getTime() - days * DAY);
  beans.move({ title: '新人礼包', time: ago(HISTORY_DAYS + 1), amount: 600 });
  for (const { ride, time } of cards[0]!.movements) if (ride) beans.move({ ...rideBeans, time });
  beans.move({ title: '兑换折叠雨伞', time: ago(33), amount: -120 });
  beans.move({ title: '兑换乘车券', time: ago(4), amount: -30 });
}

/** Gives the residents their cards, and a past with them. */
export function giveCards(city: City): void {
  const now = city.now();
  for (const { state, ...profile } of Object.values(holders)) {
    const user = city.residents.withPhone(profile.phone) ?? city.residents.add(profile);
    user.cards[0]!.state = state;
  }

  const rider = city.residents.withPhone(holders.rider.phone)!;
  liveWith(rider.cards[0]!, now);
  collectBeans(rider, now);
  rider.coupons.push(rechargeCoupon(5, 50, now), rechargeCoupon(10, 80, now));

  const driver = city.residents.withPhone(holders.driver.phone)!;
  driver.cards.push(new PhoneCard('zdk_staffcard', '9802000010000301', CardState.open));
  for (const card of driver.cards) liveWith(card, now);
  liveADay(driver.cards[1]!, now);
}
