import { afterEach, expect, test } from 'vitest';
import { shellHost } from '../../../framework/page/shellHost';
import { openTarget } from './openTarget';

let opened = '';
navigation.addEventListener('navigate', (event) => {
  event.preventDefault();
  opened = event.destination.url;
});

afterEach(() => {
  window.platform = undefined;
});

test.each([
  [' module=city-app&page=notice\n', '/city-app/notice.html'],
  ['kqapp://open/city-app/notice.html', '/city-app/notice.html'],
  [' https://a.example/1 ', 'https://a.example/1'],
])('without a shell "%s" leads to its page, whichever page it stands on', async (target, address) => {
  window.platform = false;
  for (const open of [openTarget, shellHost.open]) {
    opened = '';
    open(target);
    await expect.poll(() => opened).toContain(address);
  }
});
