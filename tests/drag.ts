import type { Locator, Page } from '@playwright/test';

/** Moves a finger over the screen and rests it there before it lifts, so that nothing goes on by itself. */
export async function drag(page: Page, from: Locator, right: number, down: number): Promise<void> {
  const finger = await page.context().newCDPSession(page);
  const box = (await from.boundingBox())!;
  const at = (part: number) => [
    { x: box.x + box.width / 2 + right * part, y: box.y + box.height / 2 + down * part },
  ];
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (let step = 1; step <= 10; step++) {
    await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(step / 10) });
    await page.waitForTimeout(20);
  }
  await page.waitForTimeout(100);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
