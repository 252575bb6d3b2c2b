import { BookMealRecordPlace, ConsumeRecordPlace, ECardRecordPlace } from './cardPlaces';
import {
  HomePlace,
  ICCardPlace,
  MemberCenterPlace,
  NoticePlace,
  PointTaskPlace,
  TicketListPlace,
  WXLoginAndBindPhonePlace,
} from './cityPlaces';
import {
  CartPlace,
  CollectionPlace,
  OrderListPlace,
  RefundListPlace,
  SKUPlace,
  StaffMallPlace,
} from './shopPlaces';
import {
  DailyTrialListPlace,
  TrialBrandPlace,
  TrialOptimumPlace,
  TrialSkuDetailPlace,
  TrialSpecialListPlace,
  TryLuckDetailPlace,
  TryLuckJoinRecordPlace,
  TryLuckListPlace,
  TryLuckWinRecordPlace,
} from './trialPlaces';

/**
 * The pages that pull down or draw their own title bar. With these a page opens module tokens from the city as they ought to
 * look; all others open alike.
 */
export const appPlaces = [
  HomePlace,
  ICCardPlace,
  MemberCenterPlace,
  NoticePlace,
  PointTaskPlace,
  TicketListPlace,
  WXLoginAndBindPhonePlace,
  BookMealRecordPlace,
  ConsumeRecordPlace,
  ECardRecordPlace,
  CartPlace,
  CollectionPlace,
  OrderListPlace,
  RefundListPlace,
  SKUPlace,
  StaffMallPlace,
  DailyTrialListPlace,
  TrialBrandPlace,
  TrialOptimumPlace,
  TrialSkuDetailPlace,
  TrialSpecialListPlace,
  TryLuckDetailPlace,
  TryLuckJoinRecordPlace,
  TryLuckListPlace,
  TryLuckWinRecordPlace,
];
