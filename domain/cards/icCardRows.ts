import { html, nothing } from 'lit';
import { icCardList, unbindIcCard } from '../../contract/cards';
import { goToPlace } from '../../framework/page/moduleLoader';
import { toast } from '../../framework/runtime/toast';
import { findGone, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/buttons/XTapButton';
import { removeWhenSure } from '../../framework/widgets/lists/removeWhenSure';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import '../../framework/widgets/lists/XSlideBar';
import { ECardBindPlace, ECardCenterPlace } from '../places/cardPlaces';
// Completes the task of a form that closed before the city answered.
import '../points/checkPointTask';
import type { ICCard } from './ICCard';
import './ICCardModule';
import './ICCardNotice';

// The user's cards of plastic, for every list that has them.

async function unbind(card: ICCard, list: SPullPanel<ICCard>): Promise<void> {
  const question = `确定解绑卡号为${card.number}的公交卡吗？`;
  const CARD_NO = card.number;
  const findOut = () => findGone(icCardList, { PAGE_INDEX: 1, PAGE_CAPACITY: 100 }, saying({ CARD_NO }));
  const askCity = () => post(unbindIcCard, { CARD_NO }, { findOut });
  if (await removeWhenSure(question, askCity, card, list)) toast('解绑成功');
}

/** A card that can be unbound by a swipe. The first one has a notice above it. */
export const icCardRow = (card: ICCard, list: SPullPanel<ICCard>, previous: ICCard | undefined) => html`
  ${previous ? nothing : html`<ic-card-notice></ic-card-notice>`}
  <x-slide-bar action="解绑" .act=${() => unbind(card, list)}>
    <ic-card-module .card=${card}></ic-card-module>
  </x-slide-bar>
`;

/** Leads to a further card. */
export const icCardBar = html`<bottom-bar equal>
  <x-tap-button kind="outline" @click=${() => goToPlace(ECardCenterPlace)}>办理公交卡</x-tap-button>
  <x-tap-button @click=${() => goToPlace(ECardBindPlace)}>添加新卡</x-tap-button>
</bottom-bar>`;
