import { html, nothing } from 'lit';
import { unbindIcCard } from '../../contract/cards';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { toast } from '../../framework/runtime/toast';
import { goToPlace } from '../../framework/server/moduleLoader';
import { post } from '../../framework/server/post';
import { submitOnce } from '../../framework/server/submitOnce';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/buttons/XTapButton';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import '../../framework/widgets/lists/XSlideBar';
import type { XSlideBar } from '../../framework/widgets/lists/XSlideBar';
import { ECardBindPlace, ECardCenterPlace } from '../places/cardPlaces';
import type { ICCard } from './ICCard';
import './ICCardModule';
import './ICCardNotice';

// The user's cards of plastic, for every list that has them.

async function unbind(card: ICCard, list: SPullPanel<ICCard>, row: XSlideBar): Promise<void> {
  const isSure = await showDialog({ message: `确定解绑卡号为${card.number}的公交卡吗？` });
  if (isSure && (await post(unbindIcCard, { CARD_NO: card.number }))) {
    list.removeItem(card);
    toast('解绑成功');
  } else {
    row.closeSlide();
  }
  // A lost answer leaves open what the city has done, and one about the list may be older than the unbinding.
  if (isSure) list.refreshAllPages();
}

/** A card that can be unbound by a swipe. The first one has a notice above it. */
export const icCardRow = (card: ICCard, list: SPullPanel<ICCard>, previous: ICCard | undefined) => html`
  ${previous ? nothing : html`<ic-card-notice></ic-card-notice>`}
  <x-slide-bar
    action="解绑"
    @slide-action=${({ target }: Event) => submitOnce(() => unbind(card, list, target as XSlideBar))}
  >
    <ic-card-module .card=${card}></ic-card-module>
  </x-slide-bar>
`;

/** Leads to a further card. */
export const icCardBar = html`<bottom-bar>
  <x-tap-button style="flex: 1" kind="outline" @click=${() => goToPlace(ECardCenterPlace)}>办理公交卡</x-tap-button>
  <x-tap-button style="flex: 1" @click=${() => goToPlace(ECardBindPlace)}>添加新卡</x-tap-button>
</bottom-bar>`;
