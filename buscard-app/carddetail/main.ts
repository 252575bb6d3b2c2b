import { html } from 'lit';
import { cardApplication } from '../../contract/cards';
import { openPayPage, recordNo } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { post } from '../../framework/server/post';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { readApplication } from './Application';
import './ApplicationDetail';

const shown = recordNo.openedFor();

startDetailPage({
  async load() {
    if (!shown) return null;
    const application = await post(cardApplication, { APPLY_RECORD_ID: shown });
    return application?.APPLY_RECORD_ID ? readApplication(application) : undefined;
  },
  show: (application) => html`<application-detail
    .application=${application}
    @pay=${() => openPayPage(application.id)}
  ></application-detail>`,
  places: appPlaces,
});
