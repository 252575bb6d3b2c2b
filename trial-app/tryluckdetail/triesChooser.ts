import { PayMode } from '../../contract/payTypes';
import { openTryLuckPreorder } from '../../domain/trials/openTrialPages';
import { settleTries } from '../../domain/trials/settleTries';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { LuckPropModule } from './LuckPropModule';

interface Issue {
  LUCK_SKU_ID: string;
  ISSUE: string;
}

/** The choice of tries in an issue. It brings them to the checkout, unless the user has closed it by then. */
export function triesChooser(issue: Issue, onShortage: (left: number) => void): LuckPropModule {
  const chooser = new LuckPropModule();
  chooser.join = async (tries) => {
    if (!checkLogin()) return;
    const { timesClosed } = chooser;
    const answer = await settleTries({ ...issue, SKU_NUM: tries, PAY_MODE: PayMode.beans }, { onShortage });
    if (!answer || timesClosed !== chooser.timesClosed) return;
    chooser.hideOverlay();
    openTryLuckPreorder(answer.settled);
  };
  return chooser;
}
