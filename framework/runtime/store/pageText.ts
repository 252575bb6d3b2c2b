import { isRecord } from '../isRecord';
import { consoleWrite } from '../log';
import { storedUserId } from './session';

/** Who a stored entry belongs to: what is the user's leaves the phone with the session. */
export type Owner = 'user' | 'phone';

const entries = (): Record<string, unknown> => (isRecord(history.state) ? history.state : {});

/** Whether this page has kept something that belongs to a user, whoever that is. */
export const hasUsersTexts = (): boolean =>
  Object.values(entries()).some((entry) => isRecord(entry) && entry.owner && entry.text);

/**
 * Declares a text that a page keeps for itself, as long as it is open: it is there when the phone loads the page anew, and
 * no other page sees it. What is the user's counts only while the same user is logged in.
 */
export function pageText(key: string, owner: Owner) {
  const currentOwner = () => (owner === 'user' ? storedUserId() : '');
  const kept = () => {
    const entry = entries()[key];
    return isRecord(entry) ? entry : undefined;
  };
  return {
    /** Undefined when this page has kept nothing yet. */
    read(): string | undefined {
      const entry = kept();
      return entry && (entry.owner === currentOwner() ? String(entry.text) : '');
    },
    keep(text: string): void {
      // It stays with somebody whose session has ended, until they have logged in anew.
      const own = { owner: currentOwner() || (kept()?.owner ?? ''), text };
      try {
        history.replaceState({ ...entries(), [key]: own }, '');
      } catch (error) {
        consoleWrite(`${key}: ${error}`, true);
      }
    },
  };
}
