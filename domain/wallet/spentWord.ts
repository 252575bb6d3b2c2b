import { WalletState } from '../../contract/wallet';
import { whole } from '../../framework/server/sent';

/** Why something in the wallet no longer serves, by its "STATE". */
export const spentWord = (state: unknown): string =>
  whole(state) === WalletState.used ? '已使用' : '已失效';
