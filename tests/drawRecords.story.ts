import { luckyNumbers, myDraws, winnerList } from '../contract/draws';
import { expect, tab, test } from './story';

const RECORDS = 'trial-app/tryluckrecord.html';
const RESULT = 'trial-app/trylucksuccess.html';

/** Where pages leave which issue is shown, and which order's numbers are told. */
const DRAW = 'dlkfjalsjfnesdfmwnn';
const ISSUE = 'wqeirncbxjh3212fdw';
const ORDER = 'fasdfasfoiewrwqn365';

test('the user finds a draw that was won, one that was lost, and one that runs', async ({ phone }) => {
  await phone.open('city-app/service.html', { loggedIn: true });
  await phone.top.getByText('查看我的记录').tap();
  const over = phone.top.locator('finish-record-cell');
  await expect(over).toHaveCount(2);
  await expect(over.filter({ hasText: '拼图' })).toContainText('中奖了');
  await expect(over.filter({ hasText: '双肩包' })).toContainText('未中奖');

  await tab(phone, '进行中').tap();
  await expect(phone.top.locator('try-sku-cell[row]')).toHaveText(/山核桃/);
  await expect(over).toHaveCount(0);

  await tab(phone, '全部').tap();
  await expect(over).toHaveText([/中奖了.*拼图/s, /未中奖.*双肩包/s]);
});

test('each tab shows its own records, however late an answer comes', async ({ phone, city }) => {
  await phone.open(RECORDS, { loggedIn: true });
  const records = phone.top.locator('try-sku-cell[row]');
  await expect(records).toHaveCount(2);

  const answerRunning = city.hold(myDraws, { once: true });
  await tab(phone, '进行中').tap();
  await expect.poll(() => city.asked(myDraws)).toHaveLength(2);
  await tab(phone, '全部').tap();
  await expect(records).toHaveCount(3);
  answerRunning();
  await phone.settled();
  await expect(records).toHaveCount(3);
});

test('a past winner opens the issue that they have won, and the list stays that of its draw', async ({
  phone,
  city,
}) => {
  const store = { [DRAW]: '9102', [ISSUE]: '4' };
  await phone.open('trial-app/tryluckwinrecord.html', { store });
  const winners = phone.top.locator('win-record-cell');
  await expect(winners).toHaveCount(3);
  await winners.filter({ hasText: '2期' }).tap();
  await expect.poll(() => phone.lastAddress()).toContain('tryluckdetail');
  expect(await phone.stored(ISSUE)).toBe('2');
  expect(city.asked(winnerList)[0]!.parameters).toMatchObject({ LUCK_SKU_ID: '9102' });
});

test('nobody is told that their tries failed as long as the city has not said so', async ({
  phone,
  city,
}) => {
  // What is missing here is the number of tries.
  city.answer({ path: luckyNumbers.path }, {});
  await phone.open(RESULT, { loggedIn: true, store: { [ORDER]: '77' } });
  await expect(phone.top.getByText('正在查询结果')).toBeVisible();
  await expect(phone.top.getByRole('button', { name: '返回试客' })).toBeVisible();
  await expect(phone.screen.getByRole('heading', { name: '试手气成功' })).toHaveCount(0);
  await expect(phone.top.getByText('暂时查不到结果')).toBeVisible();
  expect(city.asked(luckyNumbers)).toHaveLength(4);

  // The page goes on asking by itself: once the city tells, there is no such button.
  await phone.top.getByRole('button', { name: '重试' }).tap();
  const body = { LUCK_SKU_ID: '9103', ISSUE: '4', PIC: '', LATEST_ISSUE: '5' };
  city.answer(luckyNumbers, {
    ...body,
    TRIES: 3,
    REFUND_TRIES: 2,
    LUCK_NOS: ['10000001', '10000002', '10000003'],
  });
  await expect(phone.top.getByText('恭喜您试手气成功')).toBeVisible();
  await expect(phone.top.getByText('部分人次刚刚被抢购')).toBeVisible();
  await expect(phone.top.getByText('10000003')).toBeVisible();
  await phone.top.getByRole('button', { name: '分享' }).tap();
  await expect.poll(() => phone.asked('doOnekeyShare')).toHaveLength(1);

  city.answer(luckyNumbers, { ...body, TRIES: 0, REFUND_TRIES: 3, LUCK_NOS: [] });
  await phone.restart(RESULT, { loggedIn: true, store: { [ORDER]: '78' } });
  await phone.top.getByRole('button', { name: '参与下一期' }).tap();
  await expect.poll(() => phone.stored(ISSUE)).toBe('5');
});
