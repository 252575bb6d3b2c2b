import { html } from 'lit';
import { drawList, winnerList } from '../../contract/draws';
import { appPlaces } from '../../domain/places/appPlaces';
import { readWinner } from '../../domain/trials/DrawWinner';
import { makerNotice } from '../../domain/trials/makerNotice';
import { readDraw } from '../../domain/trials/ShownDraw';
import '../../domain/trials/TrySkuCell';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { post } from '../../framework/server/post';
import { list } from '../../framework/server/sent';
import { aboveList, startListPage } from '../../framework/widgets/lists/startListPage';
import { LastWinnerModule } from './LastWinnerModule';

const NOTICE = 'margin-top: calc(20 * var(--px)); text-align: center';

const lastWinners = new LastWinnerModule();

/** Others win all the time. */
async function loadWinners(): Promise<boolean> {
  const body = await post(winnerList, { PAGE_INDEX: 1, PAGE_CAPACITY: 10 }, aboveList);
  if (body) lastWinners.winners = list(body.LIST).map(readWinner);
  return false;
}

startListPage({
  call: drawList,
  read: readDraw,
  row: (draw) => html`<try-sku-cell .draw=${draw}></try-sku-cell>`,
  look: 'grid',
  above: html`${lastWinners}
    ${makerNotice && html`<p class="third" style=${NOTICE}>${makerNotice}</p>`}`,
  loadAbove: loadWinners,
  begin: () => setRightItem({ id: 'rules', icon: `${textGlobal('BLUE_QUESTION_MARK')}.png` }),
  onMenuSelect: () => fire(new ModuleLoadEvent(textGlobal('tryluck_sku_desc_url'))),
  places: appPlaces,
});
