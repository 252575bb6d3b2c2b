import { WalletState } from '../../contract/wallet';
import { whole } from '../../framework/server/sent';

const INVALID = '已失效';
const words: Partial<Record<number, string>> = {
  [WalletState.invalid]: INVALID,
  [WalletState.used]: '已使用',
};

/**
 * Why something in the wallet no longer serves, by its "STATE"; empty while it does. States that nobody knows count as
 * usable, unless it stands among what no longer serves.
 */
export const spentWord = (state: unknown, isAmongSpent = false): string =>
  words[whole(state)] ?? (isAmongSpent ? INVALID : '');
