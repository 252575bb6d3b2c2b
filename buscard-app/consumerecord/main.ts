import { html, nothing } from 'lit';
import { tradeList } from '../../contract/trades';
import { openTradeDetail, recordedCard } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { onSeenAgain } from '../../framework/runtime/visit';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { type BillRow, readMonth } from './ConsumeRecord';
import './ConsumeRecordModule';

const row = ({ month, monthTotals, trade }: BillRow, _: unknown, previous: BillRow | undefined) => html`
  ${month === previous?.month ? nothing : html`<h2>${month}<span>${monthTotals}</span></h2>`}
  ${
    trade
      ? html`<consume-record-module .record=${{ ...trade }} @click=${() => openTradeDetail(trade)}></consume-record-module>`
      : nothing
  }
`;

const page = startListPage({
  call: tradeList,
  own: { CARD_NO: new URLSearchParams(location.search).get('cardno') || recordedCard.openedFor() || '' },
  pageSize: 0,
  read: readMonth,
  row,
  look: 'groups',
  places: appPlaces,
});

onSeenAgain(() => page.list.redrawRows());
