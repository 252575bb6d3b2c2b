import { whole } from '../../framework/server/sent';

const words: Record<number, string> = { 2: '已失效', 3: '已使用' };

/** Why something in the wallet no longer serves, by its "STATE"; empty while it does. */
export const spentWord = (state: unknown): string => words[whole(state)] ?? '';
