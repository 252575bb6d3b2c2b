import { membership, privileges } from '../contract/membership';
import { pointBalance, pointRecordList, pointTaskDone, pointTaskList } from '../contract/points';
import { button, expect, type StoryPhone, tab, test } from './story';

const POINTS = 'city-app/mypoint.html?_tv=false';
const MEMBERS = 'city-app/membercenter.html?_tv=false';

const choice = (phone: StoryPhone, name: string) => phone.top.getByRole('radio', { name });
const task = (phone: StoryPhone, name: string) =>
  phone.top.locator('point-content-module').filter({ hasText: name });

/** Fills in the card that is bound. */
async function fillCard(phone: StoryPhone): Promise<void> {
  await tab(phone, '姓名绑定').tap();
  await phone.top.getByRole('textbox', { name: '请输入您的姓名' }).fill('林晓岚');
  await phone.top.getByRole('textbox', { name: '请输入IC卡号' }).fill('9800010004');
}

const record = (TITLE: string, CHANGE_POINTS: number, CREATE_TIME: string) => ({
  TITLE,
  CHANGE_POINTS,
  CREATE_TIME,
  INCOME_TYPE: CHANGE_POINTS > 0 ? 1 : 2,
  MONTH_POINTS: 40,
});

test('a task that is done on another page is done here, and its beans have come', async ({ phone }) => {
  // With the phone's title bar, which has to go.
  await phone.open('city-app/mypoint.html', { loggedIn: true });
  const balance = phone.top.locator('.balance');
  await expect(balance).toHaveText(/\d+/);
  const before = Number.parseInt(await balance.innerText(), 10);
  await expect(phone.screen.locator('title-bar')).toHaveCount(0);
  await expect(phone.top.getByRole('heading', { name: '新手任务' })).toContainText('可领50，已领0试豆');

  await task(phone, '绑定公交卡').tap();
  await fillCard(phone);
  await button(phone, '提交绑定').tap();
  await button(phone, '关闭').tap();

  await expect(task(phone, '绑定公交卡')).toContainText('已完成');
  await expect(phone.top.getByRole('heading', { name: '新手任务' })).toContainText('已领20试豆');
  await expect(balance).toContainText(String(before + 20));
  await tab(phone, '试豆流水').tap();
  await expect(phone.top.locator('one-record-module').first()).toContainText(/绑定公交卡\s*\+20\s*今天/);
});

test('a form closes although the city is slow, and the page below completes its task', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/personalinfo.html', { loggedIn: true });
  await button(phone, /^昵称/).tap();
  await phone.top.getByRole('textbox', { name: '昵称' }).fill('阿满');
  const nameTasks = city.hold(pointTaskList);
  await button(phone, '保存').tap();
  await expect(button(phone, '昵称 阿满')).toBeVisible();
  nameTasks();
  await expect(phone.top.getByText('恭喜您完成新手任务')).toBeVisible();

  await phone.restart(POINTS, { loggedIn: true });
  await task(phone, '绑定公交卡').tap();
  await fillCard(phone);
  city.hold(pointTaskDone, { once: true });
  await button(phone, '提交绑定').tap();
  await expect(task(phone, '绑定公交卡')).toBeVisible();
  await button(phone, '关闭').tap();
  await expect(task(phone, '绑定公交卡')).toContainText('已完成');
});

test('records stand by month, also over pages', async ({ phone, city }) => {
  const pages = [
    [record('乘车', 5, '2023-05-09 08:00:00'), record('兑换', -30, '2023-05-03 09:05:00')],
    [
      record('乘车', 5, '2023-05-01 08:00:00'),
      { ...record('签到', 2, '2023-04-30 08:00:00'), MONTH_POINTS: Number.NaN },
    ],
  ];
  city.answer(pointRecordList, ({ PAGE_INDEX }) => ({ COUNT: 4, LIST: pages[PAGE_INDEX - 1]! }));
  await phone.open(POINTS, { loggedIn: true });
  await tab(phone, '试豆流水').tap();
  await expect(phone.top.locator('one-record-module')).toHaveText([
    /乘车\s*\+5/,
    /兑换\s*-30\s*5月03日 09:05/,
    /乘车/,
    /签到/,
  ]);
  await expect(phone.top.locator('h2')).toHaveText(['5月获取：40试豆', '4月获取：--']);
});

test('with a slow city the list shows what was chosen last', async ({ phone, city }) => {
  city.answer(pointRecordList, ({ TYPE }) => ({
    COUNT: 1,
    LIST: [record(['全部', '获取', '使用'][TYPE]!, 1, '2023-05-09 08:00:00')],
  }));
  await phone.open(POINTS, { loggedIn: true });
  await expect(task(phone, '上传头像')).toBeVisible();
  await tab(phone, '试豆流水').tap();
  const answerEarned = city.hold(pointRecordList, { once: true });
  await choice(phone, '获取').tap();
  await expect.poll(() => city.asked(pointRecordList)).toHaveLength(2);
  await choice(phone, '使用').tap();
  const records = phone.top.locator('one-record-module');
  await expect(records).toHaveText([/使用/]);
  answerEarned();
  await phone.settled();
  await expect(records).toHaveText([/使用/]);

  const answerTasks = city.hold(pointTaskList, { once: true });
  await tab(phone, '试豆任务').tap();
  await expect(records).toHaveCount(0);
  await tab(phone, '试豆流水').tap();
  await expect(records).toHaveText([/使用/]);
  answerTasks();
  await phone.settled();
  await expect(records).toHaveText([/使用/]);
  await expect(task(phone, '上传头像')).toHaveCount(0);
});

test('what was there stays when the city fails', async ({ phone, city }) => {
  await phone.open(`${POINTS}&_rv=true`, { loggedIn: true });
  await expect(task(phone, '上传头像')).toBeVisible();
  const balance = await phone.top.locator('.balance').innerText();
  const undone = await phone.stored('waognqvljwrsqgslotzz8kbfraiygu15pjx');
  expect(JSON.parse(undone!)).toMatchObject({ '34581237': 'T1' });
  city.fail(pointTaskList, { status: 500 });
  city.fail(pointBalance, { status: 500 });
  await phone.pullDown();
  await phone.showsToast('网络好像开小差咯');
  await expect.poll(() => phone.asked('onFinishRefresh')).not.toHaveLength(0);
  await expect(task(phone, '上传头像')).toBeVisible();
  await expect(phone.top.locator('.balance')).toHaveText(balance);
  expect(await phone.stored('waognqvljwrsqgslotzz8kbfraiygu15pjx')).toBe(undone);
});

test("the rules come with the phone's title bar, and the way back leads to the page", async ({ phone }) => {
  await phone.open(POINTS, { loggedIn: true });
  await button(phone, '规则').tap();
  const bar = phone.screen.locator('title-bar');
  await expect(bar).toBeVisible();
  await expect(bar.getByRole('button', { name: '规则' })).toHaveCount(0);
  await expect.poll(() => phone.top.locator('body').evaluate(() => location.href)).toContain('bean/beandesc');
  await bar.getByRole('button', { name: '返回' }).tap();
  await expect(task(phone, '上传头像')).toBeVisible();
  await expect(bar).toHaveCount(0);
});

test('a member sees the privileges of the level that was tapped last', async ({ phone, city }) => {
  await phone.open(MEMBERS, { loggedIn: true });
  await expect(choice(phone, '绿荫会员')).toBeChecked();
  await expect(button(phone, '电子票')).toBeVisible();
  const answerFirst = city.hold(privileges, { once: true });
  await choice(phone, '林海会员').tap();
  await expect(button(phone, '电子票')).toHaveCount(0);
  await expect.poll(() => city.asked(privileges)).toHaveLength(2);
  await choice(phone, '青叶会员').tap();
  await expect(button(phone, '优惠券')).toBeVisible();
  answerFirst();
  await phone.settled();
  await expect(button(phone, '试用特权')).toHaveCount(0);

  city.fail(privileges, { status: 500 }, { once: true });
  await choice(phone, '林海会员').tap();
  await button(phone, '重试').tap();
  await button(phone, '试用特权').tap();
  await expect
    .poll(() => phone.top.locator('body').evaluate(() => location.href))
    .toContain('vip/privilegedesc.html?type=try');
});

test('who logs in on the way finds the member record, and one that is shown is not asked for again', async ({
  phone,
  city,
}) => {
  await phone.open(MEMBERS);
  await phone.top.getByRole('textbox', { name: '手机号' }).fill('13800138000');
  await phone.top.getByRole('textbox', { name: '密码' }).fill('abc123');
  await button(phone, '登录').tap();
  await expect(choice(phone, '绿荫会员')).toBeChecked();
  const asked = city.asked(membership).length;
  await phone.go('kqapp://open/city-app/notice.html');
  await expect(phone.top.locator('notice-cell').first()).toBeVisible();
  await phone.goBack();
  await expect(choice(phone, '绿荫会员')).toBeChecked();
  expect(city.asked(membership)).toHaveLength(asked);
});
