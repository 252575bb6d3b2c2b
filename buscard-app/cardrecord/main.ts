import { html } from 'lit';
import { applicationList, lossList } from '../../contract/applications';
import { openDetailPage, recordType } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { type CardRecord, readApplyRecord, readLossRecord } from './CardRecord';
import './CardRecordCell';

const list = {
  places: appPlaces,
  row: (record: CardRecord) => html`<card-record-cell
    .record=${record}
    @click=${() => record.id && openDetailPage(record.id)}
  ></card-record-cell>`,
  look: 'cards',
  refreshOnResume: true,
} as const;

if (['1', 'LOST'].includes(recordType.takeOpenedFor() ?? '')) {
  setTitle('挂失列表');
  startListPage({ ...list, call: lossList, read: readLossRecord });
} else {
  setTitle('办卡记录');
  startListPage({ ...list, call: applicationList, read: readApplyRecord });
}
