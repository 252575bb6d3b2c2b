import { createHash, randomUUID } from 'node:crypto';
import type { Address } from '../../contract/addresses';
import type { UserRecord } from '../../contract/UserRecord';
import type { HeldCoupon } from '../../contract/wallet';
import { developmentSettings } from '../../deployment/development';
import { BeanLedger } from './BeanLedger';
import { PhoneCard } from './cards/PhoneCard';
import type { PlasticCard } from './cards/PlasticCard';
import type { CityOrder } from './orders/CityOrder';
import type { Pieces } from './shop/Shop';
import type { TicketOrder } from './tickets/TicketOrder';

/** What an account says of its user. */
interface Profile {
  userId: string;
  phone: string;
  /** Digest of the login password, as pages send it; empty while none is set. */
  password: string;
  /** It was set after the first login, which is worth beans. */
  hasSetPassword?: boolean;
  nickname: string;
  sex: 1 | 2;
  address: string;
  icon: string;
  birthday: string;
  referralCode: string;
}

/** A resident with an account. */
export interface CityUser extends Profile {
  /** The cards in the phone. Everybody has one for the bus, opened or not. */
  cards: PhoneCard[];
  coupons: HeldCoupon[];
  /** Tickets for the bus, the oldest order first. */
  ticketOrders: TicketOrder[];
  beans: BeanLedger;
  /** Ids of goods, the newest last. */
  favourites: Set<string>;
  addresses: Address[];
  /** The newest first. */
  cart: Pieces[];
  /** Orders of every kind, the oldest first. */
  orders: CityOrder[];
  /** Codes for goods that are fetched in a shop. */
  pickUps: TicketOrder[];
}

export const passwordDigest = (password: string) => createHash('md5').update(password).digest('hex');

/** The two residents who are there from the start. */
export const wang: Partial<CityUser> & { phone: string } = {
  phone: '13800138000',
  password: passwordDigest('abc123'),
  nickname: '王小满',
  sex: 2,
  address: '泓岭市东湖区柳岸路8号',
  birthday: '1992-05-21',
};
export const chen: Partial<CityUser> & { phone: string } = {
  phone: '13900139000',
  password: passwordDigest('abc123'),
  nickname: '陈立',
};

/** The people of the city and their sessions. */
export class Residents {
  readonly users: CityUser[] = [];
  /** Cards of plastic that people have applied for and received. */
  readonly newCards: PlasticCard[] = [];
  private readonly sessions = new Map<string, CityUser>();

  constructor() {
    const user = this.add(wang);
    this.add(chen);
    this.sessions.set(developmentSettings.sessionId, user);
  }

  add(user: Partial<CityUser> & { phone: string }): CityUser {
    const number = 100001 + this.users.length;
    const added: CityUser = {
      userId: `U${number}`,
      password: '',
      nickname: `乘客${user.phone.slice(-4)}`,
      sex: 1,
      address: '',
      icon: '',
      birthday: '',
      referralCode: `R${number}`,
      cards: [new PhoneCard('zdk_buscard', `98010000${number}01`)],
      coupons: [],
      ticketOrders: [],
      beans: new BeanLedger(),
      favourites: new Set(),
      addresses: [],
      cart: [],
      orders: [],
      pickUps: [],
      ...user,
    };
    this.users.push(added);
    return added;
  }

  withPhone(phone: string): CityUser | undefined {
    return this.users.find((user) => user.phone === phone);
  }

  /** Opens a session and returns its id. */
  logIn(user: CityUser): string {
    const sessionId = randomUUID().replaceAll('-', '').toUpperCase();
    this.sessions.set(sessionId, user);
    return sessionId;
  }

  logOut(sessionId: string): void {
    this.sessions.delete(sessionId);
  }

  userOf(sessionId: string): CityUser | undefined {
    return this.sessions.get(sessionId);
  }
}

/** What a login says of a user. */
export const userRecord = (user: Profile, vipLevel: number): UserRecord => ({
  IS_LOGIN: 1,
  NICK_NAME: user.nickname,
  SEX: user.sex,
  ADDR: user.address,
  ICON: user.icon,
  BIRTHDAY: user.birthday,
  PHONE: user.phone,
  INIT: '0',
  AUTH_LOGIN: '0',
  USER_ID: user.userId,
  VIP_LEVEL: vipLevel,
  REFERAL_CODE: user.referralCode,
  ISSET_PASSWD: user.password ? 1 : 0,
});
