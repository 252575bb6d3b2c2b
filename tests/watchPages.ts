import type { Request } from '@playwright/test';
import type { StoryPhone } from './story';

/** Runs in the page. Ends when it is loaded and drawn, and whatever that leads to has begun. */
async function drawn(): Promise<void> {
  if (document.readyState !== 'complete') await new Promise((done) => addEventListener('load', done));
  await document.fonts.ready;
  for (let frame = 0; frame < 3; frame++) {
    await new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
  }
}

/** Watches what the phone's pages load. Gives what waits until the one in front has all that it asks for. */
export function watchPages({ browserPage, top }: StoryPhone): () => Promise<void> {
  const underWay = new Set<Request>();
  let begun = 0;
  browserPage.on('request', (request) => {
    // The phone itself hears of the city as long as it is open.
    if (request.frame() === browserPage.mainFrame()) return;
    underWay.add(request);
    begun++;
  });
  browserPage.on('requestfinished', (request) => underWay.delete(request));
  browserPage.on('requestfailed', (request) => underWay.delete(request));
  const isLoading = () => [...underWay].some((request) => !request.frame().isDetached());

  return async () => {
    // A frame is empty at first.
    await top.locator('head meta').first().waitFor({ state: 'attached' });
    let before: number;
    do {
      before = begun;
      await top.locator('body').evaluate(drawn);
    } while (isLoading() || begun > before);
  };
}
