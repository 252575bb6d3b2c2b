import { whole } from '../../framework/server/sent';

const USED = 3;

/** Why something in the wallet no longer serves, by its "STATE". */
export const spentWord = (state: unknown): string => (whole(state) === USED ? '已使用' : '已失效');
