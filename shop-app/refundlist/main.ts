import { html } from 'lit';
import { refundList } from '../../contract/refunds';
import { appPlaces } from '../../domain/places/appPlaces';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { readRefundEntry } from './RefundEntry';
import './RefundStoreModule';

startListPage({
  call: refundList,
  read: readRefundEntry,
  row: (refund) => html`<refund-store-module .refund=${refund}></refund-store-module>`,
  look: 'cards',
  empty: '没有售后申请',
  refreshOnResume: true,
  places: appPlaces,
});
