import { PayMode } from '../../contract/payTypes';
import { openTryLuckPreorder } from '../../domain/trials/openTrialPages';
import { settleTries } from '../../domain/trials/settleTries';
import { checkLogin } from '../../framework/runtime/checkLogin';
import type { LuckPropModule } from './LuckPropModule';

/** Brings the tries that were chosen to the checkout, unless the user has closed the choice by then. */
export async function joinDraw(
  issue: { LUCK_SKU_ID: string; ISSUE: string },
  tries: number,
  chooser: LuckPropModule,
  onShortage: (left: number) => void,
): Promise<void> {
  if (!checkLogin()) return;
  const { timesClosed } = chooser;
  const answer = await settleTries({ ...issue, SKU_NUM: tries, PAY_MODE: PayMode.beans }, { onShortage });
  if (!answer || timesClosed !== chooser.timesClosed) return;
  chooser.hideOverlay();
  openTryLuckPreorder(answer.settled);
}
