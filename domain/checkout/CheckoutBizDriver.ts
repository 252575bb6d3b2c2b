import { addressList } from '../../contract/addresses';
import type { KQPayType } from '../../contract/payTypes';
import type { BizDriver } from '../../framework/page/startPage';
import { isPaidByPhone, type PaymentOutcome } from '../../framework/runtime/phone/payment';
import { isLoggedIn, userBean } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { visit } from '../../framework/runtime/visit';
import { type CallFailure, isRefusal } from '../../framework/server/failures';
import { findGone, saying } from '../../framework/server/findEntry';
import { text } from '../../framework/server/sent';
import { findUnclear, settle, unclearChange } from '../../framework/server/unclearChanges';
import { editedAddress, markedAddress, openAddrChoose, openNewAddr } from '../address/openAddressPages';
import { chosenCoupon, openCouponChoose } from '../coupons/openCouponChoose';
import { shownOrder } from '../orders/openOrderDetail';
import { findLostOrder, goodsOf } from '../pay/findLostOrder';
import { type Ordered, type OrderOutcome, orderAndPay } from '../pay/orderAndPay';
import { openLostOrder } from '../pay/postOrder';
import { interruptedPurchase, noteOrder, type Purchase } from '../pay/purchaseUnderWay';
import { toastLost } from '../pay/toastLost';
import type { Checkout } from './Checkout';
import type { CheckoutChoice, CheckoutKind } from './CheckoutKind';
import type { CheckoutActions, CheckoutView } from './CheckoutView';
import { keepWishes, keptWishes } from './keptWishes';

/** The choice that is on the screen. That of no coupon is not to be seen there: it lasts while there are some. */
const choiceOf = ({ address, coupons }: Checkout, { couponId }: CheckoutChoice): CheckoutChoice => ({
  addressId: address?.id,
  couponId: coupons?.inForce?.id ?? (coupons?.offered.length ? couponId : undefined),
});

/** Orders what the page before has left: with the address and the coupon that are on the screen, and once. */
export class CheckoutBizDriver<Shown extends Checkout> implements BizDriver, CheckoutActions {
  private userId = '';
  /** What the user has chosen last. */
  private choice: CheckoutChoice;
  /** The city has not said yet what that is and costs: the screen shows what was true before. */
  private isUnpriced: boolean;
  private pickedAddress = '';
  /** The user picks an address or a coupon on a page above. What they pick for another order is not for this one. */
  private isPicking: boolean;
  private readonly isLoadedAnew: boolean;

  constructor(
    private readonly view: CheckoutView,
    private readonly kind: CheckoutKind<Shown>,
    private shown: Shown,
  ) {
    const kept = keptWishes();
    this.choice = kept?.choice ?? choiceOf(shown, {});
    this.isUnpriced = kept?.isUnpriced ?? false;
    this.isPicking = kept?.isPicking ?? false;
    this.isLoadedAnew = Boolean(kept);
    view.actions = this;
    view.checkout = shown;
    view.firstMemos = kept?.memos ?? {};
    view.isSent = kind.isSent;
  }

  onPageStart(): void {
    this.userId = userBean.USER_ID;
    const interrupted = interruptedPurchase();
    if (interrupted) this.goOn(interrupted);
    else if (this.isLoadedAnew) {
      // The page of addresses may have closed while this one was not there to hear of it, such as of the first address.
      const marked = this.isPicking && markedAddress.read();
      if (marked && marked !== this.choice.addressId) this.pickedAddress = marked;
      this.takeChoices(this.isUnpriced || this.isPicking);
    } else {
      // These are of earlier orders.
      for (const left of [markedAddress, editedAddress, chosenCoupon]) left.forget();
    }
  }

  onPagePause(): void {
    this.keep();
  }

  onBackParams({ addrid }: Readonly<Record<string, unknown>>): void {
    this.pickedAddress = text(addrid);
  }

  onPageResume(): void {
    const { stage } = this.view;
    // The phone covers the page while it pays.
    if (stage === 'choosing' || stage === 'pricing') this.takeChoices();
    else if (stage === 'lost') this.findOrder();
  }

  /** Takes what other pages have left, and asks what that costs. Where there is nothing new, nothing is asked. */
  private takeChoices(isPriceWanted = false): void {
    // Who has logged out may come back.
    const isSomebodyElse = isLoggedIn() && this.userId !== userBean.USER_ID;
    // The address on the screen may have been corrected, or deleted, and another one after it.
    const isEdited = Boolean(editedAddress.take());
    const picked = { addressId: this.pickedAddress, couponId: this.isPicking && chosenCoupon.take() };
    if (isSomebodyElse) this.userId = userBean.USER_ID;
    this.pickedAddress = '';
    this.isPicking = false;
    if (!isPriceWanted && !isSomebodyElse && !isEdited && !picked.addressId && !picked.couponId) return;
    const { addressId, couponId } = isSomebodyElse ? {} : this.choice;
    this.price({ addressId: picked.addressId || addressId, couponId: picked.couponId || couponId });
  }

  /** What is being ordered stays as it is. */
  private pick(open: () => void): void {
    if (this.view.stage === 'ordering') return;
    this.isPicking = true;
    markedAddress.forget();
    open();
  }

  readonly changeAddress = (): void => this.pick(() => openAddrChoose(this.shown.address?.id ?? ''));
  readonly addAddress = (): void => this.pick(openNewAddr);
  readonly changeCoupon = (): void => this.pick(() => openCouponChoose(this.shown.coupons?.offered ?? []));

  /**
   * Asks what the order costs with a choice. The answer changes all that is shown; without one nothing changes. "quiet"
   * where the user has just heard of a refusal. Gives whether there is news of which they have not heard.
   */
  private async price(choice = this.choice, quiet = false): Promise<boolean> {
    const { view, isUnpriced } = this;
    view.stage = 'pricing';
    this.choice = choice;
    this.isUnpriced = true;
    this.keep();
    const meant = choice.addressId ?? this.shown.address?.id;
    const priced = await this.ask(choice, quiet, isUnpriced);
    if (priced) this.show(priced);
    view.stage = 'choosing';
    return Boolean(priced) && !this.tellIfMoved(meant);
  }

  /** Whenever the page itself has changed the address, the user hears of it before anything is ordered. */
  private tellIfMoved(meant: string | undefined): boolean {
    const isMoved = this.shown.address?.id !== meant;
    if (isMoved) {
      // They may have scrolled past it.
      this.view.showAddress();
      toast('收货地址有变动，请确认后支付');
    }
    return isMoved;
  }

  private async ask(choice: CheckoutChoice, quiet: boolean, isAgain: boolean): Promise<Shown | undefined> {
    const { kind, shown } = this;
    let isRefused = false;
    const onFailure = (failure: CallFailure) => {
      isRefused = isRefusal(failure);
      return false;
    };
    const priced = await kind.price(shown, choice, { onFailure, quiet });
    // An order that got lost may be in the way.
    const lost = isRefused && (await findUnclear(kind.call, findLostOrder));
    if (lost && goodsOf(lost) === goodsOf(shown.settled)) {
      // It may be open already: what was refused first has led there.
      if (visit.isSeen) openLostOrder(lost);
      return undefined;
    }
    if (!choice.addressId || (priced ? priced.address : !isRefused)) return priced;
    // Only the user's addresses tell whether it is gone. Then another one may be there; of the refusal they have heard.
    const isGone = await findGone(addressList, {}, saying({ ADDR_ID: choice.addressId }));
    if (isGone) return kind.price(shown, { couponId: choice.couponId }, { quiet: isRefused });
    // What is refused again is not to be had. What the screen shows still is.
    return isRefused && isAgain ? kind.price(shown, choiceOf(shown, {}), { quiet }) : priced;
  }

  private show(shown: Shown): void {
    this.view.checkout = this.shown = shown;
    this.kind.settled.keep(shown.settled);
    this.choice = choiceOf(shown, this.choice);
    this.isUnpriced = false;
    this.keep();
  }

  private keep(): void {
    const { choice, isUnpriced, isPicking, view } = this;
    keepWishes({ choice, isUnpriced, isPicking, memos: view.memos });
  }

  readonly confirm = async (payment: KQPayType): Promise<void> => {
    const { view, kind, shown } = this;
    if (view.stage !== 'choosing') return;
    if (this.isUnpriced || !shown.price) {
      // Nobody pays for what they have not seen.
      if (await this.price()) {
        toast(this.shown.price ? '订单信息已更新，请确认后支付' : '暂时查不到价格，请稍后再试');
      }
    } else if (kind.isSent && !kind.mayLackAddress && !shown.address) {
      toast('请选择收货地址');
    } else {
      view.stage = 'ordering';
      if (!kind.isSure || (await kind.isSure(payment, shown))) await this.order(payment);
      else view.stage = 'choosing';
    }
  };

  private async order(payment: KQPayType): Promise<void> {
    const { view, kind } = this;
    const { memos } = view;
    let isRefused = false;
    const onRefusal = (failure: CallFailure) => {
      isRefused = isRefusal(failure);
      return kind.explainRefusal?.(failure) ?? false;
    };
    const orderInstead = async (shown: Shown): Promise<Ordered | undefined> => {
      const meant = this.shown.address?.id;
      this.show(shown);
      return this.tellIfMoved(meant) ? undefined : send();
    };
    const send = () => {
      const { shown } = this;
      return kind.order({ payment, memos, shown, orderInstead }, { ordering: shown, onRefusal });
    };
    this.keep();
    const ended = await orderAndPay(payment, async () => {
      const ordered = await send();
      // Before any money moves.
      if (ordered) shownOrder.leave(text(ordered.ORDER_ID));
      return ordered;
    });
    if (ended?.outcome === 'lost') this.endUnclear(payment);
    else if (ended) this.end(ended.outcome, ended.orderId);
    // Prices may have changed: what was refused once would be refused again.
    else if (isRefused) await this.price(this.choice, true);
    else view.stage = 'choosing';
  }

  /** The phone has loaded the page anew in the middle of a purchase. */
  private goOn({ orderId, payment }: Purchase): void {
    if (orderId) this.end('unknown', orderId);
    else this.endUnclear(payment);
    if (this.view.stage === 'lost') this.findOrder();
  }

  /**
   * Nobody knows whether there is an order. Where the phone pays, no money has moved: the next tap looks for it first.
   * Beans and cards may have paid, be it for an earlier one that had to be found first.
   */
  private endUnclear(payment: KQPayType): void {
    const isUnpaid = unclearChange(this.kind.call)?.isHarmless ?? isPaidByPhone(payment);
    if (isUnpaid) toastLost(payment);
    this.view.stage = isUnpaid ? 'choosing' : 'lost';
  }

  /** Without an order the choice is there again. */
  readonly findOrder = async (): Promise<void> => {
    const found = await findUnclear(this.kind.call, findLostOrder);
    if (this.view.stage !== 'lost') return;
    if (found) {
      const id = text(found.ORDER_ID);
      settle(this.kind.call);
      noteOrder(id, 'paid');
      this.end('paid', id);
    } else if (found === false) {
      this.view.stage = 'choosing';
      this.takeChoices();
    }
  };

  /** Who comes back orders nothing twice, nor does a page that is loaded anew. */
  private finish(outcome: OrderOutcome): void {
    this.view.stage = outcome;
    this.kind.settled.finish();
  }

  private end(outcome: PaymentOutcome, orderId: string): void {
    this.finish(outcome);
    this.kind.showResult(outcome, orderId, this.shown);
  }
}
