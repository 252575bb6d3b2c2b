import { html, nothing } from 'lit';
import { virtualCardList } from '../../contract/cards';
import { tradeList } from '../../contract/trades';
import { cardNoIn } from '../../domain/cards/knownCards';
import { openTradeDetail, recordedCard } from '../../domain/cards/openCardPages';
import { cardKind } from '../../domain/cards/tradeKinds';
import { appPlaces } from '../../domain/places/appPlaces';
import { onSeenAgain } from '../../framework/runtime/visit';
import { post } from '../../framework/server/post';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { type BillRow, readMonth } from './ConsumeRecord';
import './ConsumeRecordModule';

const row = ({ month, monthTotals, trade }: BillRow, _: unknown, previous: BillRow | undefined) => html`
  ${month === previous?.month ? nothing : html`<h2>${month}<span>${monthTotals}</span></h2>`}
  ${
    trade
      ? html`<consume-record-module .record=${{ ...trade }} @click=${() => openTradeDetail(trade, cardKind)}></consume-record-module>`
      : nothing
  }
`;

const asked = {
  CARD_NO: new URLSearchParams(location.search).get('cardno') || recordedCard.takeOpenedFor() || '',
};

const page = startListPage({
  call: tradeList,
  own: asked,
  pageSize: 0,
  read: readMonth,
  row,
  look: 'groups',
  places: appPlaces,
});

const { loadPage } = page;
page.loadPage = async (pageIndex, quiet) => {
  // A message that leads here names no card: it means the one for the bus.
  if (!asked.CARD_NO) {
    const cards = await post(virtualCardList, {}, { quiet });
    if (!cards) return undefined;
    asked.CARD_NO = cardNoIn(cards.LIST, 'zdk_buscard');
  }
  return asked.CARD_NO ? loadPage(pageIndex, quiet) : { items: [] };
};

onSeenAgain(() => page.list.redrawRows());
