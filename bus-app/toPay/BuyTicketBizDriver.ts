import type { Order } from '../../contract/orders';
import { orderTickets, ticketGoods } from '../../contract/tickets';
import { orderAndPay } from '../../domain/pay/orderAndPay';
import { postOrder } from '../../domain/pay/postOrder';
import { interruptedPurchase, type Purchase } from '../../domain/pay/purchaseUnderWay';
import { toastLost } from '../../domain/pay/toastLost';
import { openTicketPaySuccess } from '../../domain/tickets/openTicketPaySuccess';
import { loadModule } from '../../framework/page/moduleLoader';
import type { BizDriver } from '../../framework/page/startPage';
import { textGlobal } from '../../framework/runtime/globals';
import { setRightItem, setTitle } from '../../framework/runtime/phone/titleBar';
import { toast } from '../../framework/runtime/toast';
import { post } from '../../framework/server/post';
import { list, number, type Sent, text } from '../../framework/server/sent';
import type { BuyTicket, BuyTicketActions, TicketPurchase } from './BuyTicket';
import { readTicketKind } from './TicketKind';

/** Sells tickets: asks what is on sale, orders what was chosen, and lets the phone pay. */
export class BuyTicketBizDriver implements BizDriver, BuyTicketActions {
  constructor(
    private readonly view: BuyTicket,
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
    if (!this.view.kinds) this.loadKinds();
  }

  onMenuSelect(): void {
    loadModule('module=bus-app&page=toPay&_tv=true&_rv=true&usedstate=1');
  }

  async loadKinds(): Promise<void> {
    const { view } = this;
    view.isLoading = true;
    const goods = await post(ticketGoods, {}, { cancelPrevious: true });
    view.isLoading = false;
    if (goods) view.kinds = Object.values(goods.SKU_MAP ?? {}).map((sku) => readTicketKind(sku ?? {}));
  }

  async buy({ kind, quantity, payment }: TicketPurchase): Promise<void> {
    const order = { SKU_ID: kind.id, QUANTITY: quantity, PAYMENT: payment };
    const isMeant = ({ STORE_ORDER }: Sent<Order>) => {
      const [sku] = list(STORE_ORDER).flatMap(({ SKU_LIST }) => list(SKU_LIST));
      return text(sku?.SKU_ID) === kind.id && number(sku?.SKU_NUM) === quantity;
    };
    const ended = await orderAndPay(
      payment,
      () => postOrder(orderTickets, order, { isMeant }),
      kind.salePrice * quantity,
    );
    if (ended?.outcome === 'not paid') toast('支付失败');
    if (ended?.outcome === 'lost') toastLost(payment);
    if (ended?.outcome === 'paid' || ended?.outcome === 'unknown') tellOf(ended, ended.outcome);
  }
}

const tellOf = ({ payment, orderId, time, fee }: Purchase, outcome: 'paid' | 'unknown'): void =>
  openTicketPaySuccess({ payment, orderNo: orderId, time, fee, isUnsure: outcome === 'unknown' });
