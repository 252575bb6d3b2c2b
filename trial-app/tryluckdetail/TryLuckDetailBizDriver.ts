import { drawDetail } from '../../contract/draws';
import { askGoods } from '../../domain/goods/askGoods';
import {
  openedIssue,
  openTryLuckDetail,
  openTryLuckJoinRecord,
  openTryLuckWinRecord,
} from '../../domain/trials/openTrialPages';
import { loadLater } from '../../framework/page/loadLater';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { type DrawGoods, readDrawGoods } from './DrawGoods';
import type { LuckPropModule } from './LuckPropModule';
import type { DrawActions, TryLuckDetailView } from './TryLuckDetailView';

const loadAfterTap = loadLater(() => import('./afterTap'));

/** Shows the issue that the page was opened for, and brings the user's tries to the checkout. */
export class TryLuckDetailBizDriver implements DrawActions {
  private readonly asked: { LUCK_SKU_ID: string; ISSUE: string };
  private chooser?: LuckPropModule;
  private isRecorded = false;

  constructor(private readonly view: TryLuckDetailView) {
    const { drawId, issue } = openedIssue();
    this.asked = { LUCK_SKU_ID: drawId, ISSUE: issue };
  }

  readonly loadGoods = async (): Promise<DrawGoods | null | undefined> => {
    const sent = await askGoods(drawDetail, this.asked, this.view.goods);
    // A yes that holds no draw says as little as no answer.
    if (!sent?.TITLE) return sent === null ? null : undefined;
    const draw = readDrawGoods(sent);
    if (this.chooser && draw.price >= 0) this.chooser.draw = draw;
    if (!this.isRecorded) {
      fire(new RecordEvent('try_luck_sku_scan', { STORE_NAME: draw.storeName, SKU_NAME: draw.name }));
    }
    this.isRecorded = true;
    return draw;
  };

  readonly share = async ({ name, description, pictures: [picture = ''] }: DrawGoods): Promise<void> => {
    this.chooser?.hideOverlay();
    const loaded = await loadAfterTap();
    await loaded?.shareDraw(this.asked.LUCK_SKU_ID, this.asked.ISSUE, {
      title: name,
      text: description || name,
      picture,
    });
  };

  readonly chooseTries = async (): Promise<void> => {
    const loaded = await loadAfterTap();
    if (!loaded) return;
    this.chooser ??= loaded.triesChooser(this.asked, this.showLeft);
    this.chooser.draw = this.view.goods;
    await this.chooser.showOverlay();
  };

  private readonly showLeft = (left: number): void => {
    this.view.goods = { ...this.view.goods, left };
    if (this.chooser) this.chooser.draw = this.view.goods;
  };

  readonly showLuckyNumbers = async (): Promise<void> => {
    await (await loadAfterTap())?.showNumbers(this.asked);
  };

  readonly openParticipants = (): void => openTryLuckJoinRecord(this.asked.LUCK_SKU_ID, this.asked.ISSUE);
  readonly openWinners = (): void => openTryLuckWinRecord(this.asked.LUCK_SKU_ID, this.asked.ISSUE);
  readonly openLatestIssue = (): void =>
    openTryLuckDetail(this.asked.LUCK_SKU_ID, this.view.goods.latestIssue);
}
