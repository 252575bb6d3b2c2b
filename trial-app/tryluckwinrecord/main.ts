import { html } from 'lit';
import { winnerList } from '../../contract/draws';
import { appPlaces } from '../../domain/places/appPlaces';
import { readWinner } from '../../domain/trials/DrawWinner';
import { shownDraw } from '../../domain/trials/openTrialPages';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import './WinRecordCell';

startListPage({
  call: winnerList,
  own: { LUCK_SKU_ID: shownDraw.openedFor() } as { LUCK_SKU_ID?: string },
  read: readWinner,
  row: (winner) => html`<win-record-cell .winner=${winner}></win-record-cell>`,
  look: 'cards',
  empty: '还没有人中奖',
  places: appPlaces,
});
