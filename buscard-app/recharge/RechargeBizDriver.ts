import { CardState, virtualCardList } from '../../contract/cards';
import { goodsDetail } from '../../contract/goods';
import { canRecharge, orderRecharge, skuCoupons } from '../../contract/recharge';
import { rechargedCard, rechargeRecord } from '../../domain/cards/openCardPages';
import { couponInForce } from '../../domain/coupons/couponInForce';
import { type GoodsSku, Specifications } from '../../domain/goods/Specifications';
import { orderAndPay } from '../../domain/pay/orderAndPay';
import { postOrder } from '../../domain/pay/postOrder';
import { interruptedPurchase } from '../../domain/pay/purchaseUnderWay';
import { toastLost } from '../../domain/pay/toastLost';
import { RechargeSuccessPlace } from '../../domain/places/cardPlaces';
import { goToPlace } from '../../framework/page/moduleLoader';
import type { BizDriver } from '../../framework/page/startPage';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { appSession } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { post } from '../../framework/server/post';
import { list, number, text } from '../../framework/server/sent';
import type { Holder } from './Holder';
import type { Recharge, RechargeActions, RechargeView } from './RechargeView';

/** Where coupons for recharging serve. */
const STORE_ID = 'zdkbus';

const PHONE_LENGTH = 11;

const HOLDER_STATES: Record<number, Holder['state']> = {
  [CardState.open]: 'open',
  [CardState.frozen]: 'frozen',
};

/** Puts money on a card: asks what there is to choose, orders what was chosen, and lets the phone pay. */
export class RechargeBizDriver implements BizDriver, RechargeActions {
  private session = '';
  /** Aborted when the number that it is about has changed. */
  private check = new AbortController();

  constructor(private readonly view: RechargeView) {
    view.actions = this;
  }

  onPageStart(): void {
    this.session = appSession.id;
    setTitle(this.view.isStaff ? '员工卡余额充值' : '出行余额充值');
    this.loadAmounts();
    this.findCard(true);
    // The phone has loaded the page anew while it paid: the result's page asks what came of it.
    if (interruptedPurchase()?.orderId) goToPlace(RechargeSuccessPlace);
  }

  onPageResume(): void {
    if (this.session === appSession.id) return;
    // Somebody has logged in anew, perhaps somebody else: card and coupons are theirs.
    this.session = appSession.id;
    this.findCard(true);
    this.loadCoupons();
    if (!this.view.amounts.length) this.loadAmounts();
  }

  async loadAmounts(): Promise<void> {
    const { view } = this;
    view.isLoading = true;
    const goods = await post(goodsDetail, { SPU_ID: view.isStaff ? 'staff_recharge' : 'online_recharge' });
    view.isLoading = false;
    if (!goods) return;
    view.amounts = new Specifications(goods).skus.filter(({ name }) => name);
    view.amount &&= view.amounts.find(({ id }) => id === view.amount?.id);
  }

  chooseAmount(amount: GoodsSku): void {
    if (amount === this.view.amount) return;
    this.view.amount = amount;
    this.loadCoupons();
  }

  /** Asks anew for the coupons of the chosen amount. What was in force no longer is. */
  async loadCoupons(quiet = false): Promise<void> {
    const { view } = this;
    const { amount } = view;
    view.coupon = undefined;
    view.coupons = [];
    if (view.isStaff || !amount) return;
    view.coupons = 'asked';
    const asked = { SKU_ID: amount.id, STORE_ID };
    const reply = await post(skuCoupons, asked, { cancelPrevious: true, quiet });
    if (!reply) {
      view.coupons = 'unknown';
      return;
    }
    const sent = list(reply.LIST);
    const inForce = couponInForce(sent);
    view.coupons = sent.map(({ COUPON_ID, NAME, PAY_PRICE }) => ({
      id: text(COUPON_ID),
      name: text(NAME),
      price: text(PAY_PRICE) || amount.price,
    }));
    view.coupon = inForce && view.coupons[sent.indexOf(inForce)];
  }

  async checkRechargePhone(phone: string): Promise<void> {
    const { view } = this;
    this.check.abort();
    this.check = new AbortController();
    view.holder = undefined;
    if (phone.length < PHONE_LENGTH) return;
    view.holder = { phone, state: 'asked', name: '' };
    const reply = await post(canRecharge, { PHONE: phone }, { signal: this.check.signal });
    view.holder = {
      phone,
      state: text(reply?.STATE) ? (HOLDER_STATES[number(reply?.STATE)] ?? 'not open') : 'unknown',
      name: text(reply?.NAME),
    };
  }

  async pay(recharge: Recharge): Promise<void> {
    const ended = await orderAndPay(recharge.payment, () => this.order(recharge));
    const isOver = ended?.outcome === 'paid' || ended?.outcome === 'unknown';
    if (ended?.outcome === 'lost') toastLost(recharge.payment);
    // Who comes back from the result chooses anew: nothing is paid twice by a tap too many.
    if (isOver) this.view.amount = undefined;
    // Prices may have changed: what was refused once would be refused again.
    if (!ended) await this.loadAmounts();
    // The order may have kept the coupon.
    this.loadCoupons(true);
    if (isOver) goToPlace(RechargeSuccessPlace);
  }

  private async order({ amount, coupon, payment, phone }: Recharge) {
    const card = phone ? { PHONE: phone } : { CARD_NO: this.view.cardNo || (await this.findCard()) };
    if (card.CARD_NO === '') return undefined;
    const bought = { COIN: amount.name, PRICE: coupon?.price ?? amount.price, PAYMENT: payment };
    const ordered = await postOrder(orderRecharge, {
      SKU_ID: amount.id,
      ...bought,
      ...(coupon && { COUPON_NO: coupon.id }),
      ...card,
    });
    if (ordered) {
      const STAFF = this.view.isStaff ? '1' : '-1';
      rechargeRecord.leave({ ...bought, ORDER_ID: text(ordered.ORDER_ID), STAFF });
    }
    return ordered;
  }

  /** Shows whose balance grows: that of the card that the page was opened for, otherwise of the one that the user has. */
  private async findCard(quiet = false): Promise<string> {
    const { view } = this;
    view.cardNo = rechargedCard.takeOpenedFor() ?? '';
    if (view.cardNo) return view.cardNo;
    const reply = await post(virtualCardList, {}, { quiet, cancelPrevious: true });
    const kind = view.isStaff ? 'zdk_staffcard' : 'zdk_buscard';
    const card = list(reply?.LIST).find(
      ({ CARD_TYPE, STATE, CARD_NO }) =>
        CARD_TYPE === kind && HOLDER_STATES[number(STATE)] === 'open' && text(CARD_NO),
    );
    if (card) rechargedCard.keep(text(card.CARD_NO));
    else if (reply && !quiet) toast('没有可以充值的卡');
    view.cardNo = text(card?.CARD_NO);
    return view.cardNo;
  }
}
