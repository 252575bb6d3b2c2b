import { html } from 'lit';
import { cityNewsList, TRIAL_ARTICLES } from '../../contract/cityNews';
import { appPlaces } from '../../domain/places/appPlaces';
import { readArticle } from '../../domain/trials/Article';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import './TrialSpecialListModule';

const articles: { NEWS_TYPE?: typeof TRIAL_ARTICLES } = { NEWS_TYPE: TRIAL_ARTICLES };

startListPage({
  call: cityNewsList,
  own: articles,
  read: readArticle,
  row: (article) => html`<trial-special-list-module .article=${article}></trial-special-list-module>`,
  look: 'cards',
  places: appPlaces,
});
