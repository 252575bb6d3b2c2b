import type { CardKind } from '../../contract/cards';
import { textGlobal } from '../../framework/runtime/globals';
import { removeAllRightItem, setRightItem, setTitle } from '../../framework/runtime/phone/titleBar';

export const CARD_NAMES: Record<CardKind, string> = { zdk_buscard: '公交云卡', zdk_staffcard: '员工卡' };

let hasBill = false;

/** Names the card on the screen in the title bar, with the way to its bill. */
export function showCardTitle(kind: CardKind): void {
  if (!hasBill) setRightItem({ id: 'bill', icon: `${textGlobal('CONSUME_RECORD')}.png` });
  hasBill = true;
  setTitle(CARD_NAMES[kind]);
}

/** As showCardTitle, while there is no card that could have a bill. */
export function showNotOpenedTitle(): void {
  if (hasBill) removeAllRightItem();
  hasBill = false;
  setTitle(CARD_NAMES.zdk_buscard);
}
