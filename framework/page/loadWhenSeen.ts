import { appSession } from '../runtime/store/session';

/**
 * Gives what a page does at its start and whenever it is seen again: it loads at first, and anew when another user has
 * logged in meanwhile. For the same user it refreshes, where that is wanted.
 */
export function loadWhenSeen(load: () => unknown, refresh?: () => unknown): () => void {
  let shownSession: string | undefined;
  return () => {
    const isSameUser = appSession.id === shownSession;
    shownSession = appSession.id;
    if (isSameUser) refresh?.();
    else load();
  };
}
