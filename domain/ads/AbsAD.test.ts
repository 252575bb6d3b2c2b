import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { listen } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent, RecordEvent } from '../../framework/runtime/events';
import { timeText } from '../../framework/runtime/texts/serverTime';
import { withValues } from '../../framework/runtime/withValues';
import { AbsAD } from './AbsAD';
import '../../framework/widgets/styles/theme.css';

const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';
const ad = (name: string, more = {}) => ({ NAME: name, PIC_URL: picture, PIC_GOTO: '', ...more });

const reply = (...ads: object[]) => {
  const BODY = { COUNT: ads.length, CN_NAME: '服务大厅', LIST: ads };
  return new Response(JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY }));
};

const place = () => {
  const banner = withValues(new AbsAD(), { slotId: 'app_service_banner' });
  document.body.append(banner);
  return banner;
};
const shown = () =>
  page
    .getByRole('img', { includeHidden: true })
    .elements()
    .map((image) => (image as HTMLImageElement).alt);

afterEach(() => {
  document.body.replaceChildren();
  localStorage.clear();
  vi.restoreAllMocks();
});

test('shows the ads whose time is now', async () => {
  const day = (distance: number) =>
    timeText(new Date(Date.now() + distance * 86400000), 'yyyy-MM-dd HH:mm:ss');
  vi.spyOn(window, 'fetch').mockResolvedValue(
    reply(
      ad('昨天结束', { START_TIME: day(-9), END_TIME: day(-1) }),
      ad('正在进行', { START_TIME: day(-1), END_TIME: day(1) }),
      ad('明天开始', { START_TIME: day(1), END_TIME: day(9) }),
      ad('没有时间', { START_TIME: null, END_TIME: '长期' }),
    ),
  );
  place();
  await expect.poll(shown).toEqual(['正在进行', '没有时间']);
});

test('a tap is counted twice and then opens the target', async () => {
  const events: unknown[] = [];
  const ends = [
    listen(RecordEvent, ({ eventId, information }) => events.push([eventId, information])),
    listen(ModuleLoadEvent, ({ target }) => events.push(target)),
  ];
  vi.spyOn(window, 'fetch').mockResolvedValue(
    reply(ad('云卡', { PIC_GOTO: 'module=buscard-app&page=cardinfo' })),
  );
  place();
  await page.getByRole('button', { name: '云卡' }).click();
  const slot = { CN_NAME: '服务大厅', EN_NAME: 'app_service_banner' };
  expect(events).toEqual([
    ['ad_click', slot],
    ['ad_click_enter_page', { ...slot, NAME: '云卡', GOTO_URL: 'module=buscard-app&page=cardinfo' }],
    'module=buscard-app&page=cardinfo',
  ]);
  for (const end of ends) end();
});

test('the phone is told of exactly two ads, and opens what they lead to', async () => {
  const targets: unknown[] = [];
  const end = listen(ModuleLoadEvent, ({ target }) => targets.push(target));
  vi.spyOn(window, 'fetch').mockResolvedValue(
    reply(
      ad('云卡', { PIC_GOTO: 'module=buscard-app&page=cardinfo' }),
      ad('湖边', { PIC_URL: `${picture}#2`, PIC_GOTO: 'null' }),
    ),
  );
  place();
  await expect.poll(() => [window.url1, window.url2]).toEqual([picture, `${picture}#2`]);
  expect(page.getByRole('button', { includeHidden: true }).elements()).toHaveLength(1);
  window.pushToUrl1?.();
  window.pushToUrl2?.();
  expect(targets).toEqual(['module=buscard-app&page=cardinfo']);
  end();
});

test('a failed call leaves the ads and can be repeated; an empty answer hides the banner', async () => {
  const fetch = vi.spyOn(window, 'fetch').mockResolvedValueOnce(reply(ad('云卡')));
  const banner = place();
  await expect.poll(shown).toEqual(['云卡']);
  fetch.mockResolvedValueOnce(new Response('', { status: 500 }));
  await banner.loadAds();
  expect(shown()).toEqual(['云卡']);
  fetch.mockResolvedValueOnce(reply());
  await banner.loadAds();
  await banner.updateComplete;
  expect(banner.checkVisibility()).toBe(false);
});
