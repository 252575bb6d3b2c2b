import { fire, listen } from '../runtime/eventBus';
import { PageRefreshEvent, PullPanelRefreshEvent } from '../runtime/events';
import { consoleWrite } from '../runtime/log';
import { tellShell } from '../runtime/phone/shell';
import { within } from '../runtime/within';

declare global {
  interface Window {
    /** The shell calls it when the user has pulled the page down. Missing on pages that have nothing to refresh. */
    onRefresh?: () => Promise<void>;
  }
}

/** The sign of the refresh must not turn for ever. */
const PATIENCE = 15_000;

const refreshes = new Set<() => unknown>();

/** Ends the shell's sign of the refresh. */
export const finishRefresh = (): void => tellShell('x_ui', 'onFinishRefresh');

/** As when the user pulls the page down. */
export async function refreshPage(): Promise<void> {
  consoleWrite('onRefresh:');
  fire(new PageRefreshEvent());
  await within(PATIENCE, Promise.allSettled([...refreshes].map((refresh) => refresh())));
  finishRefresh();
}

/** Runs when the user pulls the page down: first what the driver has to do, then its lists. Gives what ends this. */
export function onPullDown(refresh: () => unknown): () => void {
  refreshes.add(refresh);
  window.onRefresh = refreshPage;
  return () => refreshes.delete(refresh);
}

listen(PullPanelRefreshEvent, finishRefresh);
