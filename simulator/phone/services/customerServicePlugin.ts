/*
 * Opens the simulated chat for a page; the account actions do nothing and no message is ever
 * unread.
 */
import { type ChatProduct, ServiceChat } from '../questions/ServiceChat';
import type { Service } from './Service';

export const customerServicePlugin: Service = ({ ask }) => ({
  setUserInfo() {},
  logout() {},
  getUnreadCount: () => 0,
  openServiceActivity(title: string) {
    // Not returned, so the action succeeds at once, without waiting for the chat to close.
    ask(new ServiceChat(title));
  },
  openServiceActivityWithFAQ(title: string) {
    ask(new ServiceChat(title));
  },
  openServiceActivitySendProduct(title: string, _groupId: number, _source: string, product: string) {
    ask(new ServiceChat(title, JSON.parse(product) as ChatProduct));
  },
});
