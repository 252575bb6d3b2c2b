import { html, nothing } from 'lit';
import { cityNewsList } from '../../contract/cityNews';
import '../../domain/ads/AbsAD';
import '../../domain/news/NewsCell';
import { openNews } from '../../domain/news/openNews';
import { appPlaces } from '../../domain/places/appPlaces';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { switchGlobal, textGlobal } from '../../framework/runtime/globals';
import '../../framework/widgets/buttons/XTapButton';
import { editIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { readCityNews } from './CityNewsItem';

const openFeedback = () => fire(new ModuleLoadEvent('module=city-app&page=feedback'));

startListPage({
  call: cityNewsList,
  read: readCityNews,
  row: (news) =>
    html`<news-cell .news=${news} @click=${() => openNews({ ...news, picture: news.pictures[0] })}></news-cell>`,
  above: html`
    <abs-ad style="border-radius: 0" slotId=${textGlobal('APP_SERVICE_BANNER')} .adHeight=${400}></abs-ad>
    ${
      switchGlobal('NEED_COMPLAINT')
        ? html`<div class="card">
            <list-row .icon=${editIcon} label="我要投诉反馈">
              <x-tap-button slot="end" small kind="text" @click=${openFeedback}>立即反馈</x-tap-button>
            </list-row>
          </div>`
        : nothing
    }
  `,
  places: appPlaces,
});
