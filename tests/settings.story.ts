import { logOut, passwordLogin } from '../contract/account';
import { cityNewsList } from '../contract/cityNews';
import { addFeedback, feedbackTypes } from '../contract/feedback';
import { FAVOURITE_LINES_KEY, SAVED_ADDRESSES_KEY } from '../domain/bus/storeKeys';
import { SESSION_KEY, USER_KEY } from '../framework/runtime/store/session';
import { chen, wang } from '../simulator/city/Residents';
import { button, expect, type StoryPhone, test } from './story';

const SETTINGS = 'kqapp://open/city-app/settings.html';

const confirm = (phone: StoryPhone, name = '确定') => phone.screen.getByRole('button', { name }).tap();
const store = (phone: StoryPhone) => phone.browserPage.evaluate(() => ({ ...localStorage }));
const cache = (phone: StoryPhone) =>
  phone.browserPage.evaluate(() => Object.fromEntries(window.phone!.cache) as Record<string, string>);

test('after a logout the phone can go to a child: nothing of the user is left, the favourites stay', async ({
  phone,
  city,
}) => {
  const kept = {
    [FAVOURITE_LINES_KEY]: '[{"SUBROUTE_ID":1012,"SUBROUTE_NAME":"12路","TYPE":1}]',
    [SAVED_ADDRESSES_KEY]: '[{"default":"回家","address":"人民广场"}]',
    loginphone: wang.phone,
  };
  await phone.open('city-app/notice.html', { loggedIn: true, store: kept });
  await phone.top
    .getByRole('button', { name: /临时绕行/ })
    .first()
    .tap();
  await expect(phone.top.getByRole('heading', { name: /临时绕行/ })).toBeVisible();
  expect(await store(phone)).toHaveProperty('openedNotice');

  await phone.go(SETTINGS);
  await button(phone, '退出登录').dblclick();
  await confirm(phone, '确认退出');
  await expect(phone.top.getByRole('heading', { name: /临时绕行/ })).toBeVisible();
  expect(city.asked(logOut)).toHaveLength(1);
  expect(await phone.addresses()).toEqual([expect.anything(), SETTINGS, 'kqapp://goback']);
  expect(await phone.asked('logout')).toHaveLength(1);

  const left = await store(phone);
  expect(left).toMatchObject({ ...kept, [SESSION_KEY]: '' });
  expect(Object.keys(left).sort()).toEqual([...Object.keys(kept), SESSION_KEY, USER_KEY].sort());
  expect(JSON.parse(left[USER_KEY]!)).toMatchObject({ IS_LOGIN: '', PHONE: '', USER_ID: '' });
  expect(await cache(phone)).toMatchObject({ [SESSION_KEY]: '', [USER_KEY]: left[USER_KEY] });
});

for (const [name, failure, said] of [
  ['a session that is over', { status: 403 }, ''],
  ['a broken server', { status: 500 }, '网络请求失败,请重试500'],
  ['a refusal that the operator has words for', { code: 'WX100001' }, '微信授权已失效，请重新登录'],
  ['any other refusal', { code: '7' }, '请稍后再退出'],
] as const) {
  test(`a logout meets ${name}`, async ({ phone, city }) => {
    await phone.open('city-app/notice.html', { loggedIn: true });
    await phone.go(SETTINGS);
    if ('status' in failure) city.fail(logOut, failure);
    else city.refuse(logOut, failure.code, '请稍后再退出');
    await button(phone, '退出登录').tap();
    await confirm(phone, '确认退出');
    if (said) await phone.showsToast(said);
    else await expect.poll(() => phone.lastAddress()).toBe('kqapp://goback');
    expect(Boolean(await phone.stored(SESSION_KEY))).toBe(Boolean(said));
  });
}

test('clearing the cache keeps the login of this moment, made on a page above, and what was paid', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/settings.html', {
    loggedIn: true,
    store: { hasShowNoticeDescImg: 'true', 'note.orders': '{}', [FAVOURITE_LINES_KEY]: '[]' },
  });
  await phone.go('kqapp://open/city-app/login.html');
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(chen.phone);
  await phone.top.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
  await button(phone, '登录').tap();
  await expect(button(phone, '清除缓存')).toBeVisible();
  expect(city.asked(passwordLogin)).toHaveLength(1);
  const session = await phone.stored(SESSION_KEY);

  // The second time the phone cannot clean its own cache.
  for (const result of ['清除缓存成功', '清除缓存失败,请重试']) {
    await button(phone, '清除缓存').tap();
    await confirm(phone);
    await phone.showsToast(result);
    await phone.top.locator('body').evaluate(() => {
      Object.assign(window, { x_system: undefined });
    });
  }
  const left = await store(phone);
  expect(Object.keys(left).sort()).toEqual(
    [SESSION_KEY, USER_KEY, 'hasShowNoticeDescImg', 'note.orders'].sort(),
  );
  expect(left[SESSION_KEY]).toBe(session);
  expect(JSON.parse(left[USER_KEY]!).PHONE).toBe(chen.phone);
  expect(await cache(phone)).toMatchObject({ [SESSION_KEY]: session });
});

test('settings without a login, on an Android phone', async ({ phone }) => {
  await phone.open('city-app/settings.html', { scene: { agent: 'android' } });
  await expect(phone.top.getByRole('button')).toHaveText([/检查更新\s*V2.1.1/, /清除缓存/]);
  await phone.top.getByRole('button', { name: '检查更新' }).dblclick();
  await expect(phone.screen.getByText('已是最新版本')).toHaveCount(1);
});

test('feedback says first what is missing first, and never sends half an emoji', async ({ phone, city }) => {
  city.fail(feedbackTypes, { status: 500 }, { once: true });
  await phone.open('city-app/notice.html', { loggedIn: true });
  await phone.go(SETTINGS);
  await button(phone, '问题反馈').tap();
  await expect.poll(() => phone.lastAddress()).toBe('kqapp://open/city-app/feedback.html');
  const content = phone.top.getByRole('textbox', { name: '请输入您要反馈的内容' });
  const contact = phone.top.getByRole('textbox', { name: /手机号码/ });
  await expect(contact).toHaveAttribute('type', 'text');
  const send = button(phone, '提交意见');
  await contact.fill('138');
  await send.tap();
  await phone.showsToast('请选择您要反馈的问题类型');
  await button(phone, '重试').tap();
  await phone.top.getByRole('radio', { name: '乘车码' }).tap();
  await send.tap();
  await phone.showsToast('请输入您要反馈的内容');
  await content.fill(`${'码'.repeat(299)}😀`);
  await expect(phone.top.getByText('还可输入1字')).toBeVisible();
  await send.tap();
  await phone.showsToast('请输入正确的手机号码');
  await contact.fill(` ${wang.phone} `);
  await send.dblclick();
  await phone.showsToast('提交成功');
  await expect(button(phone, '问题反馈')).toBeVisible();
  expect(city.asked(addFeedback).map(({ parameters }) => parameters)).toEqual([
    { TYPE_ID: '2', TYPE: '乘车码', CONTENT: '码'.repeat(299), PHONE_NO: wang.phone },
  ]);
});

test('an article from outside is whole, scrolls and can be shared', async ({ phone, city }) => {
  const article = `${city.url.replace('127.0.0.1', 'localhost')}/zdk/static/${'绿道'.repeat(400)}`;
  const picture = `${city.url}/city-pictures/60x40/way.svg`;
  const news = {
    NEWS_ID: '1',
    TITLE: '江滨绿道 & 公交',
    DESCRIPTION: '',
    CREATE_TIME: '2018-03-09 14:05:00',
    SMALL_PIC: picture,
    BIG_PIC: picture,
    PAGE_VIEWS: 0,
    GOTO: article,
  };
  city.answer(cityNewsList, { COUNT: 1, LIST: [news] });
  await phone.open('city-app/service.html');
  await phone.top.getByText(news.TITLE).tap();
  await expect(phone.screen.getByRole('heading', { name: news.TITLE })).toBeVisible();

  const frame = phone.top.frameLocator('iframe');
  await expect(frame.getByRole('heading', { name: '说明' })).toBeInViewport();
  const end = await frame.locator('body').evaluate((body) => {
    scrollTo(0, body.scrollHeight);
    return innerHeight - body.getBoundingClientRect().bottom;
  });
  expect(end).toBeGreaterThanOrEqual(0);

  await phone.screen.getByRole('button', { name: '分享' }).tap();
  await expect
    .poll(() => phone.asked('doOnekeyShare'))
    .toEqual([[news.TITLE, news.TITLE, picture, encodeURI(article)]]);
});

for (const stored of ['', '{"url":"javascript:parent.document.title=1","title":null}']) {
  test(`the host of outer pages shows no page for "${stored}"`, async ({ phone }) => {
    await phone.open('city-app/outpage.html', { store: { outpagejo: stored } });
    await expect(phone.top.getByText('页面打不开了')).toBeVisible();
    await expect(phone.top.locator('iframe')).toHaveCount(0);
  });
}
