import { html } from 'lit';
import { recordTickets } from '../../contract/tickets';
import type { Result } from '../../domain/results/Result';
import { patiently, startResultPage } from '../../domain/results/startResultPage';
import { textGlobal } from '../../framework/runtime/globals';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { goHome } from '../../framework/runtime/routers';
import { post } from '../../framework/server/post';
import { list } from '../../framework/server/sent';

const address = new URLSearchParams(location.search);
const given = (key: string) => address.get(key) ?? '';

/** Bus pages lead to this tab. */
const HOME_TAB = 1;
const goToHomeTab = () => goHome(HOME_TAB);

const order: Result = {
  state: 'unknown',
  title: '暂未查到付款结果',
  note: '以实际付款为准',
  rows: [
    { label: '付款方式', value: given('pay') },
    { label: '创建时间', value: given('time') },
    { label: '订单编号', value: given('number') },
  ],
  buttons: html`<x-tap-button @click=${goToHomeTab}>返回首页</x-tap-button>`,
};

const paid: Result = {
  ...order,
  state: 'success',
  title: '支付成功',
  note: undefined,
  amount: `${given('money')}元`,
  adSlot: textGlobal('APP_CARD_RECHARGE_SUCCESS'),
};

/** Who has paid has the tickets. */
async function findTickets(): Promise<Result | undefined> {
  const asked = { RECORD_NO: given('number'), PAGE_INDEX: 1, PAGE_CAPACITY: 10 };
  const record = await post(recordTickets, asked, { ...patiently, quiet: true });
  return list(record?.LIST).length ? paid : undefined;
}

startResultPage({
  // The phone may not have said what became of the payment.
  ...(given('unsure')
    ? { known: { ...order, state: 'waiting', title: '正在确认付款' }, ask: findTickets, unanswered: order }
    : { known: paid }),
  onMenuSelect: goToHomeTab,
});
setRightItem({ id: 1, text: '完成' });
