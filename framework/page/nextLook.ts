import { listen } from '../runtime/eventBus';
import { PageNoticeEvent, PageRefreshEvent } from '../runtime/events';

/** Settles when the user refreshes the page or comes back to it: what has failed to load may come now. */
export const nextLook = (): Promise<void> =>
  new Promise((resolve) => {
    const stops = [PageNoticeEvent, PageRefreshEvent].map((type) =>
      listen(type, () => {
        for (const stop of stops) stop();
        resolve();
      }),
    );
  });
