import { definePlugin } from '../definePlugin';

definePlugin('orbalt-plugin-customerservice', 'CustomerServicePlugin', {
  setUserInfo: ['uid', 'name', 'mobilePhone', 'headImage'],
  logout: [],
  openServiceActivity: ['title', 'groupId', 'source'],
  openServiceActivityWithFAQ: ['title', 'groupId', 'faqGroupId', 'source'],
  openServiceActivitySendProduct: ['title', 'groupId', 'source', 'product'],
  getUnreadCount: [],
});
