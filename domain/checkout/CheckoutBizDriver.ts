import type { BizDriver } from '../../framework/page/startPage';
import { isPayment } from '../../framework/runtime/phone/payment';
import { userBean } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { text } from '../../framework/server/sent';
import { openAddrChoose, openNewAddr } from '../address/openAddressPages';
import { chosenCoupon, openCouponChoose } from '../coupons/openCouponChoose';
import { shownOrder } from '../orders/openOrderDetail';
import { findUnpaid } from '../pay/findUnpaid';
import { type Ordered, type OrderOutcome, orderAndPay } from '../pay/orderAndPay';
import { interruptedPurchase, type Purchase } from '../pay/purchaseUnderWay';
import type { Checkout } from './Checkout';
import type { CheckoutChoice, CheckoutKind, ConfirmedChoice } from './CheckoutKind';
import type { CheckoutActions, CheckoutView } from './CheckoutView';
import { isOrderOf } from './isOrderOf';

/** Orders what the page before has left: with the address and the coupon that are on the screen, and once. */
export class CheckoutBizDriver<Shown extends Checkout> implements BizDriver, CheckoutActions {
  private userId = '';
  /** What is shown goes by it. A coupon stands here only when the user has chosen it, or none. */
  private choice: CheckoutChoice;
  /** What the city is being asked: a further choice adds to it. */
  private asked?: CheckoutChoice;
  private pickedAddress = '';
  /** Other pages, or the city, may have changed what is shown. */
  private isOutdated = false;

  constructor(
    private readonly view: CheckoutView,
    private readonly kind: CheckoutKind<Shown>,
    private shown: Shown,
  ) {
    this.choice = { addressId: shown.address?.id };
    view.actions = this;
    view.checkout = shown;
    view.isSent = kind.isSent;
  }

  onPageStart(): void {
    this.userId = userBean.USER_ID;
    const interrupted = interruptedPurchase();
    if (interrupted) this.goOn(interrupted);
  }

  onBackParams({ addrid }: Readonly<Record<string, unknown>>): void {
    this.pickedAddress = text(addrid);
  }

  onPageResume(): void {
    const { stage } = this.view;
    // The phone covers the page while it pays.
    if (stage !== 'choosing' && stage !== 'pricing' && stage !== 'outdated') return;
    if (this.userId !== userBean.USER_ID) {
      // Address and coupons were somebody else's.
      this.userId = userBean.USER_ID;
      this.choice = {};
      this.isOutdated = true;
    }
    const picked = { addressId: this.pickedAddress, couponId: chosenCoupon.take() };
    this.pickedAddress = '';
    if (picked.addressId || picked.couponId) {
      const { addressId, couponId } = this.asked ?? this.choice;
      this.price({ addressId: picked.addressId || addressId, couponId: picked.couponId || couponId });
    } else if (this.isOutdated) this.reload();
  }

  readonly changeAddress = (): void => {
    // What is being ordered stays as it is.
    if (this.view.stage === 'ordering') return;
    this.isOutdated = true;
    openAddrChoose(this.shown.address?.id ?? '');
  };

  readonly addAddress = (): void => {
    if (this.view.stage !== 'ordering') openNewAddr();
  };

  readonly changeCoupon = (): void => {
    if (this.view.stage !== 'ordering') openCouponChoose(this.shown.coupons?.offered ?? []);
  };

  readonly reload = (): Promise<void> => this.price(this.choice);

  /** Asks what the order costs with a choice. The answer changes all that is shown; without one nothing changes. */
  private async price(choice: CheckoutChoice): Promise<void> {
    const { view, kind, shown } = this;
    view.stage = 'pricing';
    this.asked = choice;
    let priced = await kind.price(shown, choice);
    // The chosen address may be gone, and another be there.
    if (priced && !priced.address && choice.addressId) {
      priced = await kind.price(shown, { couponId: choice.couponId });
    }
    this.asked = undefined;
    if (priced) {
      this.show(priced);
      this.choice = { addressId: priced.address?.id, couponId: choice.couponId };
      this.isOutdated = false;
    }
    view.stage = this.isOutdated ? 'outdated' : 'choosing';
  }

  readonly confirm = async (confirmed: ConfirmedChoice): Promise<void> => {
    const { view, kind, show, shown } = this;
    if (view.stage !== 'choosing') return;
    if (kind.isSent && !kind.mayLackAddress && !shown.address) {
      toast('请选择收货地址');
      return;
    }
    view.stage = 'ordering';
    const ended = await orderAndPay(confirmed.payment, async () => {
      const ordered: Ordered | undefined = await kind.order({ ...confirmed, shown, show });
      // Before any money moves.
      if (ordered) shownOrder.leave(text(ordered.ORDER_ID));
      return ordered;
    });
    if (ended) this.end(ended.outcome, ended.orderId);
    else {
      // Prices may have changed: what was refused once would be refused again.
      this.isOutdated = true;
      await this.reload();
    }
  };

  private readonly show = (shown: Shown): void => {
    this.view.checkout = this.shown = shown;
  };

  /** The phone has loaded the page anew in the middle of a purchase. */
  private async goOn({ orderId, payment }: Purchase): Promise<void> {
    const { view, kind, shown } = this;
    if (orderId) {
      this.end('unknown', orderId);
      return;
    }
    view.stage = 'pricing';
    const order = await findUnpaid(isOrderOf(kind, shown));
    if (order) view.stage = 'not paid';
    else view.stage = order === false && isPayment(payment) ? 'choosing' : 'lost';
  }

  private end(outcome: OrderOutcome, orderId: string): void {
    // Who comes back orders nothing twice, nor does a page that is loaded anew.
    this.view.stage = outcome;
    this.kind.settled.finish();
    if (outcome !== 'lost') this.kind.showResult(outcome, orderId, this.shown);
  }
}
