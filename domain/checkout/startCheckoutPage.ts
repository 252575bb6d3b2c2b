import { type PageOptions, startPage } from '../../framework/page/startPage';
import { withValues } from '../../framework/runtime/withValues';
import { NoData } from '../../framework/widgets/lists/NoData';
import { appPlaces } from '../places/appPlaces';
import type { Checkout } from './Checkout';
import { CheckoutBizDriver } from './CheckoutBizDriver';
import type { CheckoutKind } from './CheckoutKind';
import { CheckoutView } from './CheckoutView';

/** Starts the page where an order of some kind is confirmed and paid. Gives what it shows. */
export function startCheckoutPage<Shown extends Checkout>(
  kind: CheckoutKind<Shown>,
  options: Pick<PageOptions, 'afterCall'> = {},
): Shown | undefined {
  const shown = kind.first();
  const page = { ...options, places: appPlaces };
  if (!shown) {
    startPage({ ...page, view: withValues(new NoData(), { text: '没有待确认的订单' }) });
    return undefined;
  }
  const view = new CheckoutView();
  startPage({ ...page, view, driver: new CheckoutBizDriver(view, kind, shown) });
  return shown;
}
