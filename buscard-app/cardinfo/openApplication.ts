import { CardState, VirtualApplicationState, virtualCardApplication } from '../../contract/cards';
import { applyReply } from '../../domain/cards/openCardPages';
import { CardApplyingPlace, CardApplyingRefusedPlace, CardApplyPlace } from '../../domain/places/cardPlaces';
import { goToPlace } from '../../framework/page/moduleLoader';
import { visit } from '../../framework/runtime/visit';
import { ask } from '../../framework/server/post';
import { number } from '../../framework/server/sent';
import type { SmartCard } from './SmartCard';

/** Leads to the application for a card that is not opened, or to what became of it. */
export async function openApplication({ state }: SmartCard): Promise<void> {
  if (state !== CardState.applied) {
    goToPlace(state === CardState.notOpened ? CardApplyPlace : CardApplyingPlace);
    return;
  }
  const reply = await ask(virtualCardApplication, { CARD_TYPE: 'zdk_buscard' });
  // Who has gone on to another page meanwhile is not called away from it.
  if (!reply?.ok || !visit.isSeen) return;
  applyReply.leave(reply.text);
  goToPlace(
    number(reply.body.STATE) === VirtualApplicationState.refused
      ? CardApplyingRefusedPlace
      : CardApplyingPlace,
  );
}
