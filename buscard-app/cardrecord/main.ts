import { html } from 'lit';
import { applicationList, lossList } from '../../contract/applications';
import { openDetailPage, recordType } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { type CardRecord, readApplyRecord, readLossRecord } from './CardRecord';
import './CardRecordCell';

const page = { places: appPlaces, dropRepeatedAddress: true };
const list = {
  ...page,
  row: (record: CardRecord) => html`<card-record-cell
    .record=${record}
    @click=${() => record.id && openDetailPage(record.id)}
  ></card-record-cell>`,
  look: 'cards',
  refreshOnResume: true,
} as const;

const type = recordType.read() ?? '0';
if (type === '0') {
  setTitle('办卡记录');
  startListPage({ ...list, call: applicationList, read: readApplyRecord });
} else if (['1', 'LOST'].includes(type)) {
  setTitle('挂失列表');
  startListPage({ ...list, call: lossList, read: readLossRecord });
} else {
  // The city keeps no list of recharges yet.
  setTitle('公交卡充值');
  startDetailPage({ ...page, load: async () => null, show: () => '' });
}
