import type { KQPayType } from '../../contract/payTypes';
import { cardIcon, chatIcon, diamondIcon, walletIcon } from '../../framework/widgets/icons/icons';

const weChat = { name: '微信', icon: chatIcon, colour: '#2bbd5c' };

/** What people know each way to pay by. */
export const payLooks: Readonly<Record<KQPayType, typeof weChat>> = {
  ALIPAY: { name: '支付宝', icon: walletIcon, colour: '#2b7de9' },
  WXPAY: weChat,
  WXJSPAY: weChat,
  POINTS: { name: '试豆支付', icon: diamondIcon, colour: '#fdbd39' },
  STAFFCARD: { name: '员工卡', icon: cardIcon, colour: '#28acff' },
};
