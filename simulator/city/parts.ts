import { accounts } from './accounts';
import { ads } from './ads';
import type { CityPart } from './answer';
import { bus } from './bus/bus';
import { applications } from './cards/applications';
import { gifts } from './cards/gifts';
import { icCards } from './cards/icCards';
import { losses } from './cards/losses';
import { recharges } from './cards/recharges';
import { rides } from './cards/rides';
import { trades } from './cards/trades';
import { virtualApplications } from './cards/virtualApplications';
import { virtualCards } from './cards/virtualCards';
import { addresses } from './checkout/addresses';
import { cart } from './checkout/cart';
import { checkout } from './checkout/checkout';
import { shopCoupons } from './checkout/shopCoupons';
import { cityNews } from './cityNews';
import { draws } from './draws/draws';
import { feedback } from './feedback';
import { meals } from './meals/meals';
import { membership } from './members/membership';
import { messages } from './messages';
import { orders } from './orders/orders';
import { refunds } from './orders/refunds';
import { points } from './points';
import { comments } from './shop/comments';
import { favourites } from './shop/favourites';
import { goods } from './shop/goods';
import { staffShop } from './shop/staffShop';
import { system } from './system';
import { busTickets } from './tickets/busTickets';
import { coupons } from './tickets/coupons';
import { olderTickets } from './tickets/olderTickets';
import { vouchers } from './tickets/vouchers';
import { trialShop } from './trials/trialShop';
import { trials } from './trials/trials';

/** Every part of the city. The first gives residents their cards and a past, which others go on with. */
export const parts: CityPart[] = [
  virtualCards,
  accounts,
  addresses,
  ads,
  applications,
  bus,
  busTickets,
  olderTickets,
  cart,
  checkout,
  cityNews,
  comments,
  coupons,
  draws,
  favourites,
  feedback,
  gifts,
  goods,
  icCards,
  losses,
  meals,
  membership,
  messages,
  orders,
  points,
  recharges,
  refunds,
  rides,
  shopCoupons,
  staffShop,
  system,
  trades,
  trialShop,
  trials,
  virtualApplications,
  vouchers,
];
