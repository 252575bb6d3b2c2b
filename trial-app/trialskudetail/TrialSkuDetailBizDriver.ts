import { trialDetail, trialSettlement } from '../../contract/trials';
import { askGoods } from '../../domain/goods/askGoods';
import { openedTrial, openTrialPreorder } from '../../domain/trials/openTrialPages';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { textGlobal } from '../../framework/runtime/globals';
import { doOnekeyShare } from '../../framework/runtime/phone/share';
import { visit } from '../../framework/runtime/visit';
import { ask, type CallOptions } from '../../framework/server/post';
import { plainText } from '../../framework/widgets/texts/plainText';
import { readTrialGoods, type TrialGoods } from './TrialGoods';
import type { TrialSkuDetailView } from './TrialSkuDetailView';

/** Shows the trial that the page was opened for, and brings who joins it to their order. */
export class TrialSkuDetailBizDriver {
  private readonly asked = { DAY_SKU_ID: openedTrial() };

  constructor(private readonly view: TrialSkuDetailView) {
    view.join = () => this.join();
  }

  readonly loadGoods = async (options?: CallOptions): Promise<TrialGoods | null | undefined> => {
    const sent = await askGoods(trialDetail, this.asked, this.view.goods, options);
    // A yes that holds no goods says as little as no answer.
    if (!sent?.TITLE) return sent === null ? null : undefined;
    return readTrialGoods(sent);
  };

  readonly share = ({ name, description, pictures: [picture = ''] }: TrialGoods): Promise<void> => {
    const url = `${textGlobal('trial_sku_share_url')}?skuId=${encodeURIComponent(this.asked.DAY_SKU_ID)}`;
    return doOnekeyShare({ title: name, text: plainText(description) || name, picture, url });
  };

  private async join(): Promise<void> {
    if (!checkLogin()) return;
    const reply = await ask(trialSettlement, { ...this.asked, SKU_NUM: 1 });
    // Who has gone on to another page meanwhile is not called away from it.
    if (!visit.isSeen) return;
    if (reply?.ok) {
      openTrialPreorder(reply.body);
    } else if (reply) {
      // The city knows something that the page does not show. Of the refusal the user has heard.
      this.view.goods = (await this.loadGoods({ quiet: true })) ?? this.view.goods;
    }
  }
}
