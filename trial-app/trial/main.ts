import { cityNewsList, TRIAL_ARTICLES } from '../../contract/cityNews';
import { trialGoods, trialSections } from '../../contract/trials';
import { cartItem } from '../../domain/checkout/cartItem';
import { readGoodsCard } from '../../domain/goods/readGoodsCard';
import { appPlaces } from '../../domain/places/appPlaces';
import { readArticle } from '../../domain/trials/Article';
import { trialSkuCell } from '../../domain/trials/trialSkuCell';
import { Poller, type Question } from '../../framework/page/Poller';
import { onPullDown } from '../../framework/page/pullDown';
import { registerWithShell } from '../../framework/runtime/phone/shell';
import { postStoredFirst } from '../../framework/server/post';
import { list } from '../../framework/server/sent';
import { aboveList, startListPage } from '../../framework/widgets/lists/startListPage';
import { readSections } from './Section';
import { TrialHead } from './TrialHead';

/** How far the phone's clock may be ahead: asked too early, the city still tells of the trial before. */
const CLOCKS_DIFFER = 3000;

const head = new TrialHead();

async function loadSections(question: Question): Promise<void> {
  await postStoredFirst(
    'trialsections',
    trialSections,
    {},
    ({ LIST }) => {
      head.sections = readSections(list(LIST), head.sections);
    },
    question,
  );
  head.sections ??= {};
}

/** There may be new ones whenever the page is seen. */
async function loadArticles(): Promise<boolean> {
  await postStoredFirst(
    'trialarticles',
    cityNewsList,
    { NEWS_TYPE: TRIAL_ARTICLES, PAGE_INDEX: 1, PAGE_CAPACITY: 10 },
    ({ LIST }) => {
      head.articles = list(LIST).map(readArticle);
    },
    aboveList,
  );
  head.articles ??= [];
  return false;
}

/** Asks anew when the page is seen again. */
const sections = new Poller(loadSections, {
  everyMs: Number.POSITIVE_INFINITY,
  onFailure: aboveList.onFailure,
});

// The next trial takes the place of one that has opened or closed.
head.addEventListener('countdown-end', () => sections.restart(CLOCKS_DIFFER));

startListPage({
  call: trialGoods,
  read: readGoodsCard,
  row: (goods) => trialSkuCell(goods),
  look: 'grid',
  above: head,
  loadAbove: loadArticles,
  begin() {
    cartItem.begin();
    registerWithShell('x_ui', 'setRefreshFlag', true);
    sections.start();
  },
  onMenuSelect: cartItem.onMenuSelect,
  places: appPlaces,
});
onPullDown(() => sections.restart());
