import { orderAndPay } from '../../domain/pay/orderAndPay';
import { interruptedPurchase, type Purchase } from '../../domain/pay/purchaseUnderWay';
import { toastLost } from '../../domain/pay/toastLost';
import { openTicketPaySuccess } from '../../domain/tickets/openTicketPaySuccess';
import { loadModule } from '../../framework/page/moduleLoader';
import type { BizDriver } from '../../framework/page/startPage';
import { textGlobal } from '../../framework/runtime/globals';
import { canPay } from '../../framework/runtime/phone/payment';
import { setRightItem, setTitle } from '../../framework/runtime/phone/titleBar';
import { toast } from '../../framework/runtime/toast';
import type { BuyTicket, BuyTicketActions, TicketPurchase } from './BuyTicket';
import type { TicketShop } from './TicketShop';

/** Sells tickets: asks what is on sale, orders what was chosen, and lets the phone pay. */
export class BuyTicketBizDriver implements BizDriver, BuyTicketActions {
  constructor(
    private readonly view: BuyTicket,
    private readonly shop: TicketShop,
    /** Has the list of tickets below. */
    private readonly tickets: BizDriver,
  ) {
    view.actions = this;
  }

  onPageStart(): void {
    setTitle('电子票');
    setRightItem({ id: 1, icon: `${textGlobal('LOSE_TICKET')}.png` });
    this.loadKinds();
    this.tickets.onPageStart?.();
    // The phone has loaded the page anew while it paid.
    const interrupted = interruptedPurchase();
    if (interrupted?.orderId) tellOf(interrupted, 'unknown');
    else if (interrupted) toastLost(interrupted.payment);
  }

  onPageResume(): void {
    this.tickets.onPageResume?.();
    if (!this.view.kinds?.length) this.loadKinds();
  }

  onMenuSelect(): void {
    loadModule(this.shop.spentTickets);
  }

  async loadKinds(): Promise<void> {
    const { view } = this;
    view.isLoading = true;
    const kinds = await this.shop.loadKinds();
    view.isLoading = false;
    // Nobody buys what has no price.
    if (kinds) view.kinds = kinds.filter(({ salePrice }) => salePrice >= 0);
  }

  async buy(purchase: TicketPurchase): Promise<void> {
    const { kind, quantity, payment } = purchase;
    if (!(await canPay(payment))) {
      toast('暂时无法支付，请稍后再试');
      return;
    }
    const order = () => this.shop.order(purchase);
    const ended = await orderAndPay(payment, order, kind.salePrice * quantity);
    if (ended?.outcome === 'paid') this.shop.onPaid?.(purchase);
    if (ended?.outcome === 'not paid') toast('支付失败');
    if (ended?.outcome === 'lost') toastLost(payment);
    if (ended?.outcome === 'paid' || ended?.outcome === 'unknown') tellOf(ended, ended.outcome);
    // What was refused may no longer be on sale.
    if (!ended) await this.loadKinds();
  }
}

const tellOf = ({ payment, orderId, time, fee }: Purchase, outcome: 'paid' | 'unknown'): void =>
  openTicketPaySuccess({ payment, orderNo: orderId, time, fee, isUnsure: outcome === 'unknown' });
