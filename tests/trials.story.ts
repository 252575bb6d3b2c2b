import { cityNewsList, reportNewsRead } from '../contract/cityNews';
import { trialCategories, trialGoods, trialList, trialSections } from '../contract/trials';
import { expect, type StoryPhone, test } from './story';

const HOME = 'trial-app/trial.html';
const HOUR = 60;

const trial = (phone: StoryPhone, name: string) =>
  phone.top.locator('daily-trial-cell').filter({ hasText: name });
const goods = (phone: StoryPhone) => phone.top.locator('ad-list-sku-cell');

test('a daily trial opens and closes on the screen when its time comes', async ({ phone, city }) => {
  await phone.open(HOME);
  const daily = phone.top.locator('daily-module');
  await expect(daily).toContainText(/保温杯.*本次每日试还剩.*01:5\d:\d\d/s);
  await daily.tap();
  await expect(trial(phone, '山核桃')).toContainText(/距离开始还剩.*02:5\d/s);

  await phone.passTime(3 * HOUR);
  await expect(trial(phone, '山核桃')).toContainText(/距离结束还剩.*立即抢试/s);
  await expect(trial(phone, '保温杯')).toContainText('已结束');
  expect(city.asked(trialList)).toHaveLength(1);

  // The home asks for the next one, and shows what it knows when there is no answer.
  city.fail(trialSections, { status: 500 });
  await phone.goBack();
  await expect(daily).toContainText('每日试已结束');
  city.forgetScenes();
  await phone.pullDown();
  await expect(daily).toContainText(/山核桃.*本次每日试还剩/s);

  await daily.tap();
  await trial(phone, '山核桃').tap();
  await expect.poll(() => phone.lastAddress()).toContain('trial-app/trialskudetail.html');
  expect(await phone.stored('34370fehnlfnl34000fh')).toMatch(/^\d+$/);
  await phone.top.getByRole('button', { name: '分享' }).first().tap();
  await expect
    .poll(async () => (await phone.asked('doOnekeyShare')).map(([, text]) => text))
    .toEqual(['壳薄一捏就开']);
});

test('opened without reception, the home of the trials fills by itself', async ({ phone, city }) => {
  city.fail(trialSections, 'nothing');
  await phone.open(HOME);
  await phone.settled();
  city.forgetScenes();
  await expect(phone.top.locator('daily-module')).toContainText('保温杯');
});

test('who changes the category fast sees what was chosen last, however slow the city is', async ({
  phone,
  city,
}) => {
  const category = (name: string) => phone.top.getByRole('button', { name, exact: true });
  await phone.open('trial-app/trialoptimum.html');
  await expect(goods(phone)).toHaveCount(10);
  const answerKitchen = city.hold(trialGoods, { once: true });
  await category('厨房').tap();
  await expect.poll(() => city.asked(trialGoods)).toHaveLength(2);
  await category('山货').tap();
  await expect(goods(phone).first()).toContainText('绿茶');
  answerKitchen();
  await phone.settled();
  await expect(goods(phone).first()).toContainText('绿茶');

  await goods(phone).first().tap();
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/sku.html');
  expect(await phone.asked('doRecordEvent')).toContainEqual([
    'trial_optimum_sku_click',
    expect.stringContaining('"CATA_NAME":"山货"'),
    1,
  ]);
});

test('who finds no reception taps once for the whole page', async ({ phone, city }) => {
  city.fail('*', { status: 500 });
  await phone.open('trial-app/trialoptimum.html');
  const again = phone.top.getByRole('button', { name: '重试' });
  await expect(again).toBeVisible();
  city.forgetScenes();
  await again.tap();
  await expect(goods(phone)).toHaveCount(10);
  await expect(phone.top.getByRole('button', { name: '厨房' })).toBeVisible();
  expect(city.asked(trialCategories)).toHaveLength(2);
});

test('an article of the web opens in the host for such pages, and the city counts it', async ({
  phone,
  city,
}) => {
  const article = {
    NEWS_ID: '7',
    DESCRIPTION: '',
    CREATE_TIME: '',
    SMALL_PIC: '',
    BIG_PIC: 'null',
    PAGE_VIEWS: 1050,
  };
  city.answer(cityNewsList, {
    COUNT: 2,
    LIST: [
      { ...article, TITLE: '试用报告', GOTO: 'https://hongling.example/report' },
      { ...article, TITLE: '脚本', GOTO: 'javascript:alert(1)' },
    ],
  });
  await phone.open(HOME);
  await phone.top.getByRole('button', { name: '脚本' }).tap();
  await phone.top.getByRole('button', { name: '试用报告' }).tap();
  await expect.poll(() => phone.addresses()).toHaveLength(1);
  expect(await phone.lastAddress()).toContain('city-app/outpage.html');
  expect(JSON.parse((await phone.stored('outpagejo'))!)).toEqual({
    title: '试用报告',
    url: 'https://hongling.example/report',
    imgurl: '',
    desc: '',
  });
  expect(city.asked(reportNewsRead).at(-1)?.parameters).toMatchObject({ NEWS_ID: '7', OPERATE_TYPE: 0 });

  await phone.goBack();
  await phone.top.getByRole('button', { name: '查看更多' }).tap();
  await expect(phone.top.getByText('1.1k').first()).toBeVisible();
  await phone.top.getByRole('button', { name: '分享' }).tap();
  await expect
    .poll(() => phone.asked('doOnekeyShare'))
    .toEqual([['试用报告', '试用报告', '', 'https://hongling.example/report']]);
});
