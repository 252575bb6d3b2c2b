import { html } from 'lit';
import { ref } from 'lit/directives/ref.js';
import type { Result } from '../../domain/results/Result';
import { startResultPage } from '../../domain/results/startResultPage';
import '../../domain/trials/LuckyNumbers';
import { drawnOrder, openTryLuckDetail } from '../../domain/trials/openTrialPages';
import { recommendDraws } from '../../domain/trials/recommendDraws';
import { shareDraw } from '../../domain/trials/shareDraw';
import { goHome } from '../../framework/runtime/places/routers';
import '../../framework/widgets/lists/SeperatePullPanel';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import '../../framework/widgets/pictures/CacheImage';
import { askLuckyNumbers, type LuckyNumbers } from './askLuckyNumbers';

const start = (panel?: Element) => (panel as SPullPanel<unknown> | undefined)?.reloadFirstPage();

/** Other draws. The page has no list of its own above them. */
const more = html`<seperate-pull-panel
  .pageProvider=${async () => ({ items: [] })}
  .recommended=${recommendDraws}
  ${ref(start)}
  ><span slot="empty"></span
></seperate-pull-panel>`;

const PICTURE =
  'width: calc(240 * var(--px)); height: calc(240 * var(--px)); margin: auto; border-radius: calc(12 * var(--px))';

const homeButton = { text: '返回试客', act: () => goHome() };

function joined({ id, issue, tries, refunded, picture, numbers }: LuckyNumbers): Result {
  const title = '恭喜您试手气成功';
  const share = () =>
    shareDraw(id, issue, { title: '试手气', text: '我参加了试手气，你也来试试吧', picture });
  return {
    state: 'success',
    barTitle: '试手气成功',
    title,
    amount: `成功参加${tries}人次`,
    note: refunded > 0 ? '不好意思！部分人次刚刚被抢购，多付的钱会立即退还给您！' : '',
    below: html`
      <cache-image src=${picture} style=${PICTURE}></cache-image>
      <h2>您的幸运号码：</h2>
      <div class="card inside">
        <lucky-numbers columns="4" .numbers=${numbers}></lucky-numbers>
      </div>
      <p class="third" style="text-align: center">告诉小伙伴们获得试豆！</p>
    `,
    buttons: [homeButton, { text: '分享', act: share }],
    more,
  };
}

const soldOut = ({ id, latestIssue }: LuckyNumbers): Result => ({
  state: 'failure',
  barTitle: '试手气失败',
  title: '人次已抢完，试手气未能成功',
  note: '已支付的钱会立即退还给您！',
  buttons: [
    homeButton,
    { text: '参与下一期', act: () => openTryLuckDetail(id, latestIssue), disabled: !latestIssue },
  ],
  more,
});

const orderId = drawnOrder.openedFor() ?? '';

startResultPage({
  // The document's own title promises a success.
  known: { state: 'waiting', barTitle: '', title: '正在查询结果', buttons: [homeButton] },
  unanswered: {
    state: 'unknown',
    barTitle: '试手气',
    title: '暂时查不到结果',
    note: '您的订单可以在“我的订单”里查看',
    buttons: [homeButton],
    more,
  },
  async ask(options) {
    const known = await askLuckyNumbers(orderId, options);
    return known && (known.tries > 0 ? joined(known) : soldOut(known));
  },
});
