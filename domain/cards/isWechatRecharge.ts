import { TradeType } from '../../contract/trades';
import { whole } from '../../framework/server/sent';

const WECHAT: number[] = [TradeType.wechatRecharge, TradeType.wechatPageRecharge];

/** Whether a recharge was paid by WeChat, by what the city calls its payment. All others are paid by Alipay. */
export const isWechatRecharge = (payment: unknown): boolean => WECHAT.includes(whole(payment));
