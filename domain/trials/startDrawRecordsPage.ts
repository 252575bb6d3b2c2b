import { html } from 'lit';
import { AskedDraws, myDraws } from '../../contract/draws';
import { registerWithShell } from '../../framework/runtime/phone/shell';
import { type ListPage, startListPage } from '../../framework/widgets/lists/startListPage';
import { appPlaces } from '../places/appPlaces';
import { type DrawRecord, readDrawRecord } from './DrawRecord';
import './FinishRecordCell';
import { recommendDraws } from './recommendDraws';
import './TrySkuCell';

const tabs: { title: string; own: { STATE: AskedDraws } }[] = [
  { title: '已揭晓', own: { STATE: AskedDraws.announced } },
  { title: '进行中', own: { STATE: AskedDraws.running } },
  { title: '全部', own: { STATE: AskedDraws.all } },
];

/** Starts the list of the draws in which the user takes or took part. The address names the tab. */
export function startDrawRecordsPage(): void {
  const select = Number(new URLSearchParams(location.search).get('select'));
  const page: ListPage<DrawRecord> = startListPage({
    call: myDraws,
    tabs,
    selected: tabs[select] ? select : 0,
    read: readDrawRecord,
    row(record) {
      const { STATE } = tabs[page.selected]!.own;
      // The tab says which are over. Where all stand together, they do.
      const isOver = STATE === AskedDraws.all ? record.isOver : STATE === AskedDraws.announced;
      return isOver
        ? html`<finish-record-cell .record=${record}></finish-record-cell>`
        : html`<try-sku-cell row .draw=${record}></try-sku-cell>`;
    },
    look: 'cards',
    empty: '还没有试手气记录',
    recommended: recommendDraws,
    // Whoever opens the page does not ask for it.
    begin: () => registerWithShell('x_ui', 'setRefreshFlag', true),
    refreshOnResume: true,
    places: appPlaces,
  });
}
