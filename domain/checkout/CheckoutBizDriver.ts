import { userBean } from '../../framework/runtime/session';
import { toast } from '../../framework/runtime/toast';
import { text } from '../../framework/server/sent';
import type { BizDriver } from '../../framework/server/startPage';
import { openAddrChoose, openNewAddr } from '../address/openAddressPages';
import { chosenCoupon, NONE, openCouponChoose } from '../coupons/openCouponChoose';
import { orderAndPay } from '../pay/orderAndPay';
import type { Checkout } from './Checkout';
import type { CheckoutChoice, CheckoutKind, CheckoutOrder, ConfirmedChoice } from './CheckoutKind';
import type { CheckoutActions, CheckoutView } from './CheckoutView';

/** The choice that is in force. Who uses none of several coupons wants none. */
const choiceOf = ({ address, coupons }: Checkout): CheckoutChoice => ({
  addressId: address?.id,
  couponId: coupons?.inForce?.id ?? (coupons?.offered.length ? NONE : undefined),
});

/** Orders what the page before has left: with the address and the coupon that are on the screen, and once. */
export class CheckoutBizDriver<Shown extends Checkout> implements BizDriver, CheckoutActions {
  private userId = '';
  private isOrdering = false;
  private pickedAddress = '';
  /** What the city is being asked: a further choice adds to it. */
  private asked?: CheckoutChoice;
  /** What to ask when the page is seen again: other pages may have changed what it shows. */
  private due?: CheckoutChoice;

  constructor(
    private readonly view: CheckoutView,
    private readonly kind: CheckoutKind<Shown>,
    private shown: Shown,
  ) {
    view.actions = this;
    view.checkout = shown;
    view.isSent = kind.isSent;
  }

  onPageStart(): void {
    this.userId = userBean.USER_ID;
  }

  onBackParams({ addrid }: Readonly<Record<string, unknown>>): void {
    this.pickedAddress = text(addrid);
  }

  onPageResume(): void {
    // The phone covers the page while it pays.
    if (this.isOrdering || this.view.end) return;
    const { addressId, couponId } = this.asked ?? choiceOf(this.shown);
    const pickedCoupon = chosenCoupon.take();
    const { pickedAddress } = this;
    this.pickedAddress = '';
    if (this.userId !== userBean.USER_ID) {
      // Address and coupons were somebody else's.
      this.userId = userBean.USER_ID;
      this.due = {};
    } else if (pickedAddress || pickedCoupon) {
      this.due = undefined;
      this.price({ addressId: pickedAddress || addressId, couponId: pickedCoupon || couponId });
    }
    if (this.due) this.reload();
  }

  readonly changeAddress = (): void => {
    // What is being ordered stays as it is.
    if (this.isOrdering) return;
    this.due = choiceOf(this.shown);
    openAddrChoose(this.shown.address?.id ?? '');
  };

  readonly addAddress = (): void => {
    if (!this.isOrdering) openNewAddr();
  };

  readonly changeCoupon = (): void => {
    if (!this.isOrdering) openCouponChoose(this.shown.coupons?.offered ?? []);
  };

  readonly reload = (): Promise<void> => this.price(this.due ?? choiceOf(this.shown));

  /** Asks what the order costs with a choice. The answer changes all that is shown; without one nothing changes. */
  private async price(choice: CheckoutChoice): Promise<void> {
    const { view } = this;
    view.isPricing = true;
    this.asked = choice;
    const priced = await this.kind.price(this.shown, choice);
    this.asked = undefined;
    if (priced) {
      this.shown = priced;
      this.due = undefined;
    }
    Object.assign(view, { checkout: this.shown, isOutdated: Boolean(this.due), isPricing: false });
  }

  readonly confirm = async (choice: ConfirmedChoice): Promise<void> => {
    if (this.isOrdering || this.asked) return;
    const { isSent, mayLackAddress } = this.kind;
    if (isSent && !mayLackAddress && !this.shown.address) {
      toast('请选择收货地址');
      return;
    }
    this.isOrdering = true;
    try {
      await this.order({ ...choice, shown: this.shown, show: this.show });
    } finally {
      this.isOrdering = false;
    }
  };

  private readonly show = (shown: Shown): void => {
    this.view.checkout = this.shown = shown;
  };

  private async order(order: CheckoutOrder<Shown>): Promise<void> {
    let id = '';
    const outcome = await orderAndPay(order.payment, async () => {
      const ordered = await this.kind.order(order);
      id = text(ordered?.ORDER_ID);
      return ordered;
    });
    if (!outcome) return;
    if (outcome === 'not paid' && !this.kind.isOnce) {
      // The order waits for its money, and has kept its coupon.
      const { addressId, couponId } = choiceOf(order.shown);
      this.due = { addressId, couponId: couponId === NONE ? NONE : undefined };
    } else {
      // Who comes back orders nothing twice.
      this.view.end = outcome;
    }
    if (outcome !== 'lost') this.kind.showResult(outcome, id, order.shown);
  }
}
