import { gate } from '../simulator/gate';
import { expect, type StoryPhone, test } from './story';

const TEST_PAGE = 'testfornewplugin.html';

/** Taps a button of the plugin test page. */
const ask = (phone: StoryPhone, button: string) =>
  phone.top.getByRole('button', { name: button, exact: true }).first().tap();
const result = (phone: StoryPhone) => phone.top.locator('#result');
const question = (phone: StoryPhone) => phone.screen.getByRole('dialog');

test('a page opens another one and hears what it hands back', async ({ phone }) => {
  await phone.open('index3.html');
  await phone.top.locator('body').evaluate(() => {
    const heard: string[] = [];
    document.addEventListener('pause', () => heard.push('pause'));
    document.addEventListener('resume', () => heard.push('resume'));
    Object.assign(window, { heard, onBack: (params: string) => heard.push(params) });
  });
  await phone.top.getByRole('button', { name: '333' }).tap();
  await phone.top.getByRole('button', { name: '444' }).tap();
  const heard = () =>
    phone.top.locator('body').evaluate(() => (window as unknown as { heard: string[] }).heard);
  await expect(phone.top.getByRole('button', { name: '333' })).toBeVisible();
  expect(await heard()).toEqual(['pause', '{"addid":"12345"}', 'resume']);

  await phone.top.getByRole('button', { name: '333' }).tap();
  await expect(phone.top.getByRole('button', { name: '444' })).toBeVisible();
  await phone.screen.getByRole('button', { name: '返回' }).tap();
  await expect.poll(heard).toEqual(['pause', '{"addid":"12345"}', 'resume', 'pause', 'resume']);
});

test('an entry to a page that is not built yet says so and leads nowhere', async ({ phone }) => {
  await phone.open('index3.html');
  await phone.go('kqapp://open/city-app/tomorrow.html');
  await expect(phone.toast).toHaveText('该功能还在建设中');
  await expect(phone.top.getByRole('button', { name: '333' })).toBeVisible();
});

test('a page leads to a tab of the home by its number, or back to the one that was open', async ({
  phone,
}) => {
  await phone.open('index3.html');
  const tab = phone.screen.locator('phone-page:not([inert])').getByRole('tab', { selected: true });
  for (const [address, name] of [
    ['', '首页'],
    ['?select=2', '试客'],
    ['', '试客'],
    ['?select=3', '行闻'],
    ['?select=1', '首页'],
  ]) {
    await phone.go(`kqapp://home${address}`);
    await expect(tab).toHaveText(name!);
  }
});

test('a page that wanders off into the web finds its way back', async ({ phone }) => {
  await phone.open('index3.html?_tv=false');
  await phone.go('/zdk/static/zdk30/bean/beandesc.html');
  await expect(phone.top.getByRole('heading', { name: '试豆说明' })).toBeVisible();
  await phone.screen.getByRole('button', { name: '返回' }).tap();
  await expect(phone.top.getByRole('button', { name: '333' })).toBeVisible();
});

for (const { button, choose, answer } of [
  { button: '显示全信息对话框', choose: 'ok', answer: '0' },
  { button: '显示全信息对话框', choose: 'cancel', answer: '1' },
  { button: '显示SheetDialog', choose: '自行车', answer: '2' },
  { button: '显示SheetDialog', choose: '取消', answer: 'usercancel' },
  { button: '显示DataPickerDialog', choose: '确定', answer: '2' },
  { button: '显示自定义时间选择器', choose: '确定', answer: '2017-09-17' },
  { button: '显示年月选择器', choose: '取消', answer: 'usercancel' },
  { button: '列表选择其', choose: 'name-12', answer: 'oid-12' },
  { button: '微信支付', choose: '取消支付', answer: 'usercancel' },
]) {
  test(`${button}: ${choose} answers ${answer}`, async ({ phone }) => {
    await phone.open(TEST_PAGE);
    await expect.poll(() => phone.top.locator('body').evaluate(() => 'x_ui' in window)).toBe(true);
    await ask(phone, button);
    await question(phone).getByText(choose, { exact: true }).tap();
    await expect(result(phone)).toHaveText(answer);
    await expect(question(phone)).toHaveCount(0);
  });
}

test('the user chooses photos, a district and a date with a thumb', async ({ phone }) => {
  await phone.open(TEST_PAGE);
  await ask(phone, '选择照片');
  await question(phone).getByRole('checkbox', { name: '照片 3' }).tap();
  await question(phone).getByRole('checkbox', { name: '照片 1' }).tap();
  await question(phone).getByRole('button', { name: '完成(2)' }).tap();
  await expect(result(phone)).toHaveText('["/phone/photos/portrait.jpg","/phone/photos/bus.jpg"]');

  await ask(phone, '选择城市');
  await question(phone).getByRole('option', { name: '白浦市' }).tap();
  await question(phone).getByRole('button', { name: '确定' }).tap();
  await expect(result(phone)).toHaveText(
    '{"pname":"青澜省","cname":"白浦市","aname":"港城区","acode":"980202"}',
  );

  await ask(phone, '显示自定义时间选择器');
  await question(phone).getByRole('option', { name: '2018年' }).tap();
  await question(phone).getByRole('option', { name: '10月' }).tap();
  await question(phone).getByRole('button', { name: '确定' }).tap();
  await expect(result(phone)).toHaveText('2018-10-17');
});

test('a pull refreshes a page that allows it, and goes on until the page is done', async ({ phone }) => {
  await phone.open(TEST_PAGE);
  await phone.top.locator('body').evaluate(() => {
    Object.assign(window, { onRefresh: () => document.getElementById('result')!.append('refreshed') });
  });
  const spinner = phone.screen.getByRole('status', { name: '刷新' });

  await phone.pullDown();
  await expect(result(phone)).toHaveText('');
  await ask(phone, '开启下拉刷新');
  await phone.top.locator('body').evaluate(() => scrollTo(0, 0));
  await phone.pullDown();
  await expect(result(phone)).toHaveText('refreshed');
  await expect(spinner).toBeVisible();
  await ask(phone, '下拉刷新完成');
  await expect(spinner).toHaveCount(0);
});

test('push messages reach the page while it listens, then the user', async ({ phone }) => {
  await phone.open(TEST_PAGE);
  await ask(phone, '注册push监听');
  await expect.poll(() => phone.asked('registerPushListener')).toEqual([['90001', 'onPushMessage']]);
  await phone.push('90001', '您的车票已使用');
  await expect(result(phone)).toHaveText('您的车票已使用');
  await ask(phone, '取消Push监听');
  await expect.poll(() => phone.asked('unRegisterPushListener')).toHaveLength(1);
  await phone.push('90001', '再见');
  await phone.screen.getByRole('button', { name: '再见' }).tap();
  await expect(result(phone)).toHaveText('');
});

test('a bus reader reads the code that is in sight, and the city answers with a push message', async ({
  phone,
  city,
}) => {
  city.onCode((code) => {
    if (!code.startsWith('https://')) return undefined;
    city.push('90001', '扣款2.00元');
    return '请上车';
  });
  await phone.open(TEST_PAGE);
  await ask(phone, '注册push监听');
  await ask(phone, '生成qrcode');
  await expect(result(phone)).toHaveText(/^iVBOR/);
  expect(await phone.scanCode()).toBe('无效的二维码');

  await result(phone).evaluate(async (element) => {
    const picture = Object.assign(new Image(), { src: `data:image/png;base64,${element.textContent}` });
    const card = document.createElement('div');
    card.attachShadow({ mode: 'open' }).append(picture);
    document.body.prepend(card);
    await picture.decode();
    scrollTo(0, 0);
  });
  expect(await phone.scanCode()).toBe('请上车');
  await expect(result(phone)).toHaveText('扣款2.00元');
});

for (const [payment, answer, reachesCity] of [
  ['paid', '', true],
  ['refused', 'usercancel', false],
  ['unanswered', '...', true],
  ['unseen', '...', true],
] as const) {
  test(`a payment that is ${payment} ${reachesCity ? 'reaches' : 'does not reach'} the city`, async ({
    phone,
    city,
  }) => {
    const paid: string[] = [];
    city.onPaid((payText) => paid.push(payText));
    await phone.open(TEST_PAGE, { scene: { payment } });
    await result(phone).evaluate((element) => {
      element.textContent = '...';
      document.addEventListener('resume', () => element.setAttribute('seen-again', ''));
    });
    await ask(phone, '微信支付');
    if (payment !== 'unseen') await expect(result(phone)).toHaveAttribute('seen-again');
    await expect(result(phone)).toHaveText(answer);
    await expect.poll(() => paid).toEqual(reachesCity ? [expect.stringContaining('prepayid')] : []);
  });
}

test('a page that is still on its way when the app is closed does not come into the next run', async ({
  phone,
}) => {
  await phone.open('index3.html');
  const { opened, open } = gate();
  await phone.browserPage.route('**/city-app/notice.html', async (route) => {
    await opened;
    await route.continue();
  });
  const asked = phone.browserPage.waitForRequest('**/city-app/notice.html');
  await phone.go('kqapp://open/city-app/notice.html');
  await asked;
  await phone.restart('city-app/settings.html');
  open();
  await phone.browserPage.evaluate(() => window.phone!.arrived);
  expect(await phone.pages()).toEqual([expect.stringContaining('city-app/settings.html')]);
});
