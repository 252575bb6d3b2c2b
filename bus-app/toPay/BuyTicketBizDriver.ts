import { orderTickets, ticketGoods } from '../../contract/tickets';
import { orderAndPay } from '../../domain/pay/orderAndPay';
import { postOrder } from '../../domain/pay/postOrder';
import { openTicketPaySuccess } from '../../domain/tickets/openTicketPaySuccess';
import { textGlobal } from '../../framework/runtime/globals';
import { setRightItem, setTitle } from '../../framework/runtime/phone/titleBar';
import { toast } from '../../framework/runtime/toast';
import { loadModule } from '../../framework/server/moduleLoader';
import { post } from '../../framework/server/post';
import { text } from '../../framework/server/sent';
import type { BizDriver } from '../../framework/server/startPage';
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
    let orderNo = '';
    const outcome = await orderAndPay(payment, async () => {
      const ordered = await postOrder(orderTickets, {
        SKU_ID: kind.id,
        QUANTITY: quantity,
        PAYMENT: payment,
      });
      orderNo = text(ordered?.ORDER_ID);
      return ordered;
    });
    if (outcome === 'not paid') toast('支付失败');
    if (outcome !== 'paid' && outcome !== 'unknown') return;
    openTicketPaySuccess({
      payment,
      orderNo,
      time: new Date(),
      fee: kind.salePrice * quantity,
      isUnsure: outcome === 'unknown',
    });
  }
}
