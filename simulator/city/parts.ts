import { accounts } from './accounts';
import { ads } from './ads';
import type { CityPart } from './answer';
import { bus } from './bus/bus';
import { applications } from './cards/applications';
import { gifts } from './cards/gifts';
import { icCards } from './cards/icCards';
import { recharges } from './cards/recharges';
import { rides } from './cards/rides';
import { virtualCards } from './cards/virtualCards';
import { cityNews } from './cityNews';
import { feedback } from './feedback';
import { goods } from './goods';
import { membership } from './members/membership';
import { messages } from './messages';
import { points } from './points';
import { system } from './system';
import { busTickets } from './tickets/busTickets';
import { coupons } from './tickets/coupons';
import { vouchers } from './tickets/vouchers';

/** Every part of the city. */
export const parts: CityPart[] = [
  accounts,
  ads,
  applications,
  bus,
  busTickets,
  cityNews,
  coupons,
  feedback,
  gifts,
  goods,
  icCards,
  membership,
  messages,
  points,
  recharges,
  rides,
  system,
  virtualCards,
  vouchers,
];
