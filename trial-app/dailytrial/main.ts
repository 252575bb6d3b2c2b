import { html } from 'lit';
import { trialList } from '../../contract/trials';
import { appPlaces } from '../../domain/places/appPlaces';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { readDailyTrial } from './DailyTrial';
import './DailyTrialCell';

startListPage({
  call: trialList,
  read: readDailyTrial,
  row: (trial) => html`<daily-trial-cell .trial=${trial}></daily-trial-cell>`,
  look: 'cards',
  begin: () => setRightItem({ id: 'rules', icon: `${textGlobal('BLUE_QUESTION_MARK')}.png` }),
  onMenuSelect: () => fire(new ModuleLoadEvent(textGlobal('trial_sku_desc_url'))),
  places: appPlaces,
});
