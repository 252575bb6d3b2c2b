import { html } from 'lit';
import { participantList } from '../../contract/draws';
import { appPlaces } from '../../domain/places/appPlaces';
import { shownDraw, shownIssue } from '../../domain/trials/openTrialPages';
import '../../domain/trials/PersonRow';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { text, whole } from '../../framework/server/sent';
import { startListPage } from '../../framework/widgets/lists/startListPage';

startListPage({
  call: participantList,
  own: { LUCK_SKU_ID: shownDraw.openedFor() ?? '', ISSUE: shownIssue.openedFor() ?? '' },
  read: ({ ICON, NICK_NAME, TRIES, CREATE_TIME }) => ({
    icon: text(ICON),
    name: text(NICK_NAME),
    tries: whole(TRIES, 0),
    time: serverTimeText(text(CREATE_TIME), 'yyyy-MM-dd HH:mm'),
  }),
  row: ({ icon, name, tries, time }) => html`<div>
    <person-row icon=${icon} name=${name}>
      参与${tries}人次<span slot="end">${time}</span>
    </person-row>
  </div>`,
  empty: '还没有人参与',
  places: appPlaces,
});
