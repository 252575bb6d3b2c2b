import { rechargeDetail } from '../../contract/recharge';
import { textGlobal } from '../../framework/runtime/globals';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { post } from '../../framework/server/post';
import { text } from '../../framework/server/sent';
import { isWechatRecharge } from '../cards/isWechatRecharge';
import { rechargeRecord } from '../cards/openCardPages';
import { serviceRow } from '../service/serviceRow';
import type { Result } from './Result';
import type { ResultPageOptions } from './startResultPage';

/** Whether there was a payment at all, perhaps only the user knows. */
const busy: Result = {
  state: 'unknown',
  title: '服务繁忙',
  note: '预计10分钟到账，充值高峰期可能会有延迟\n以实际付款为准',
};

/** What became of the recharge that was ordered last. */
export function rechargeResult(): ResultPageOptions {
  const record = rechargeRecord.openedFor();
  if (!record) return { known: busy };

  const { ORDER_ID, COIN, PRICE, STAFF } = record;
  const coin = { label: '充值金额', value: COIN };
  const below = serviceRow({ title: '充值结果', url: 'buscard-app/rechargesuccess.html', data: ORDER_ID });
  return {
    known: { state: 'waiting', title: '充值中' },
    unanswered: { ...busy, rows: [coin, { label: '订单编号', value: ORDER_ID }], below },
    async ask(options) {
      const detail = await post(rechargeDetail, { OUT_TRADE_NO: ORDER_ID }, options);
      // A yes that names no recharge is none.
      if (!detail || !(text(detail.OUT_TRADE_NO) || text(detail.PAY_FEE))) return undefined;
      const { PAY_FEE, PAYMENT, TRADE_TIME, OUT_TRADE_NO } = detail;
      return {
        state: 'success',
        title: STAFF === '1' ? '员工卡充值成功' : '公交云卡充值成功',
        barTitle: '充值成功',
        amount: `${text(PAY_FEE) || PRICE}元`,
        rows: [
          coin,
          { label: '付款方式', value: isWechatRecharge(PAYMENT) ? '微信' : '支付宝' },
          { label: '充值时间', value: serverTimeText(text(TRADE_TIME), 'yyyy-MM-dd HH:mm') },
          { label: '订单编号', value: text(OUT_TRADE_NO) || ORDER_ID },
        ],
        adSlot: textGlobal('APP_CARD_RECHARGE_SUCCESS'),
        below,
      };
    },
  };
}
