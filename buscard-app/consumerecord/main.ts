import { html, nothing } from 'lit';
import { tradeList } from '../../contract/trades';
import { openTradeDetail, recordedCard } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { type ConsumeRecord, readMonth } from './ConsumeRecord';
import './ConsumeRecordModule';

const row = (record: ConsumeRecord, _: unknown, previous: ConsumeRecord | undefined) => html`
  ${
    record.month === previous?.month
      ? nothing
      : html`<h2>${record.month}<span>${record.monthTotals}</span></h2>`
  }
  <consume-record-module .record=${record} @click=${() => openTradeDetail(record)}></consume-record-module>
`;

startListPage({
  call: tradeList,
  own: { CARD_NO: new URLSearchParams(location.search).get('cardno') || recordedCard.read() || '' },
  pageSize: 0,
  read: readMonth,
  row,
  look: 'groups',
  places: appPlaces,
  dropRepeatedAddress: true,
});
