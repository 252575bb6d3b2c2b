/*
 * Plays registration, login and changes of password or phone number, and checks what the user
 * sees, what the phone has stored and what the city was asked. Many stories start with
 * `openLogin`, which leaves a page below the login; seeing that page's field again shows that the
 * login has closed. Faults and delays are set on `city` before the tap they are meant for.
 */
import type { ApiCall } from '../contract/ApiCall';
import {
  changePassword,
  changePhone,
  passwordLogin,
  recoverPassword,
  recoveryCode,
  register,
  registerCode,
  smsLogin,
  smsLoginCode,
  thirdBindCode,
  thirdLogin,
} from '../contract/account';
import { unreadMessageCount } from '../contract/messages';
import { undoneTasks } from '../domain/points/undoneTasks';
import { SESSION_KEY, USER_KEY } from '../framework/runtime/store/session';
import type { CityServer } from '../simulator/city/CityServer';
import { chen, passwordDigest, wang } from '../simulator/city/Residents';
import { button, expect, field, type StoryPhone, test } from './story';
import { readCode, takeCode } from './takeCode';

const LOGIN = 'city-app/login.html?_tv=false';
const NEW_PHONE = '13712345678';

/** Opens the login page as others do: over a page that needs a login. */
async function openLogin(phone: StoryPhone): Promise<void> {
  await phone.open('city-app/bindphone.html');
  await field(phone, '请输入新的手机号码').fill(NEW_PHONE);
  // Nobody is logged in, so asking for a code brings up the login page. Waiting for its button
  // keeps the next steps from typing into the page below.
  await button(phone, '获取验证码').tap();
  await expect(button(phone, '注册')).toBeVisible();
}

/** Opens a page over one that stays below it. */
async function openAbove(phone: StoryPhone, address: string): Promise<void> {
  await phone.open('city-app/notice.html', { loggedIn: true });
  await phone.go(`kqapp://open/${address}`);
}

/**
 * A missing or empty record reads as an empty object, so a check on a field meets undefined
 * instead of a parse error.
 */
const user = async (phone: StoryPhone) => JSON.parse((await phone.stored(USER_KEY)) || '{}');
const times = <Parameters>(city: CityServer, call: ApiCall<Parameters, unknown>) => city.asked(call).length;

test('a stranger registers, and the page below knows', async ({ phone, city }) => {
  await openLogin(phone);
  await button(phone, '注册').tap();
  // The number is from an address book, the blank from a Chinese keyboard.
  await takeCode(phone, '+86 137 1234 5678');
  await field(phone, '请输入密码（6-20位）').fill('sunny8\u3000');
  await button(phone, '确定').tap();
  await phone.showsToast('欢迎来到泓岭行');
  // This covers both typing slips: the resident is found under the bare number, and the digest is
  // that of the password without the wide blank.
  expect(city.residents.withPhone(NEW_PHONE)!.password).toBe(passwordDigest('sunny8'));

  await expect(field(phone, '请输入新的手机号码')).toBeVisible();
  expect(await user(phone)).toMatchObject({ PHONE: NEW_PHONE, IS_LOGIN: '1', AUTH_LOGIN: '0' });
  // The tasks are stored as an object with the task codes as values, so the values are searched
  // and the key does not matter.
  expect(Object.values(JSON.parse((await phone.stored(undoneTasks.key))!))).toContain('T1');
  expect(times(city, register)).toBe(1);
});

test('a wrong password is said where it was typed; two quick taps log in and close once', async ({
  phone,
  city,
}) => {
  await openLogin(phone);
  await field(phone, '请输入手机号码').fill(wang.phone);
  await field(phone, '请输入密码').fill('abc1234');
  await button(phone, '登录').tap();
  await expect(phone.top.getByRole('alert')).toHaveText('账号或密码错误，请重新输入');

  await field(phone, '请输入密码').fill('abc123');
  // The answer is held back so that the second tap falls while the first login is still under way.
  const answerLogin = city.hold(passwordLogin);
  await button(phone, '登录').dblclick();
  answerLogin();
  await phone.showsToast('登录成功');
  await expect(field(phone, '请输入新的手机号码')).toBeVisible();
  // One request is the wrong password, the other the double tap; a third would mean that both taps
  // were sent.
  expect(times(city, passwordLogin)).toBe(2);
  expect(city.asked(passwordLogin).at(-1)!.parameters).toMatchObject({
    SOURCE: 'GoogleMarket',
    USERNAME: wang.phone,
    PASSWD: passwordDigest('abc123'),
  });
  // Closing twice would show here as a second goback.
  expect((await phone.addresses()).filter((address) => address === 'kqapp://goback')).toHaveLength(1);

  // The next login starts with the number.
  await phone.open(LOGIN);
  await expect(field(phone, '请输入手机号码')).toHaveValue(wang.phone);
});

test('who goes on to another form while the login is slow sees that it is still under way', async ({
  phone,
  city,
}) => {
  await openLogin(phone);
  await field(phone, '请输入手机号码').fill(wang.phone);
  // This password is wrong on purpose: the held login must fail, so that only the login by code
  // can close the page.
  await field(phone, '请输入密码').fill('abc1234');
  const answerLogin = city.hold(passwordLogin);
  await button(phone, '登录').tap();
  await button(phone, '短信验证码登录').tap();
  await takeCode(phone, wang.phone);
  await button(phone, '登录').tap();
  // The button belongs to the other form, yet it waits for the password login. It is free again
  // once that one is answered.
  await expect(button(phone, '登录')).toBeDisabled();
  answerLogin();
  await expect(button(phone, '登录')).toBeEnabled();
  await button(phone, '登录').tap();
  await expect(field(phone, '请输入新的手机号码')).toBeVisible();
  // The tap made while the password login was pending sent nothing; the single request comes from
  // the last tap.
  expect(times(city, smsLogin)).toBe(1);
});

test('a code that fails to come can be asked for again at once, one that is sent only later', async ({
  phone,
  city,
}) => {
  await openLogin(phone);
  await button(phone, '短信验证码登录').tap();
  await button(phone, '获取验证码').tap();
  await phone.showsToast('请输入手机号码');

  await field(phone, '请输入手机号码').fill(` ${wang.phone} `);
  city.fail(smsLoginCode, { status: 500 }, { once: true });
  await button(phone, '获取验证码').dblclick();
  await phone.showsToast('网络好像开小差咯');
  // The tap without a number sent no request, and the double tap sent only one.
  expect(times(city, smsLoginCode)).toBe(1);

  // Who sees only now that the number was wrong asks for the right one's code at once.
  await takeCode(phone, chen.phone);
  await field(phone, '请输入手机号码').fill(wang.phone);
  await takeCode(phone);
  // Matches a countdown from 100 to 199, such as "119S", so the wait has only just begun.
  const waiting = phone.top.getByRole('button', { name: /^1\d\dS$/ });
  await expect(waiting).toBeDisabled();
  // The login is lost once. The user sees a network fault, takes another code and gets in with the
  // second try.
  city.lose(smsLogin, { once: true });
  await field(phone, '请输入短信验证码').press('Enter');
  await phone.showsToast('网络好像开小差咯');
  await takeCode(phone);
  await field(phone, '请输入短信验证码').press('Enter');
  await expect(field(phone, '请输入新的手机号码')).toBeVisible();
});

test('who still has a session that the city no longer knows gets a code with the first tap', async ({
  phone,
  city,
}) => {
  await phone.open(LOGIN);
  for (const [way, call, number] of [
    ['短信验证码登录', smsLoginCode, wang.phone],
    ['忘记密码', recoveryCode, wang.phone],
    ['注册', registerCode, NEW_PHONE],
  ] as const) {
    // Each round starts again with the outdated session in the store, so no way in profits from
    // the one before.
    await phone.restart(LOGIN, { store: { [SESSION_KEY]: 'LONGGONE' } });
    await button(phone, way).tap();
    await takeCode(phone, number);
    // The list with one empty string checks two things: a single request was enough, and it no
    // longer carried the old session.
    expect(city.asked(call).map(({ sessionId }) => sessionId)).toEqual(['']);
  }
});

test('who has forgotten the password gets a new one and logs in with it', async ({ phone, city }) => {
  await phone.open(LOGIN, { loggedIn: true });
  await button(phone, '忘记密码').tap();
  await takeCode(phone, wang.phone);
  // Each password breaks one rule: the second is one character short of six, and the third has a
  // valid length but a blank in it.
  for (const [password, fault] of [
    ['', '请输入密码'],
    ['12345', '请输入密码(6-20位)'],
    ['sun ny8', '密码不能包含空格'],
  ] as const) {
    await field(phone, '请输入密码（6-20位）').fill(password);
    await button(phone, '确定').tap();
    await phone.showsToast(fault);
  }
  await field(phone, '请输入密码（6-20位）').fill('sunny8');
  await button(phone, '确定').tap();
  await phone.showsToast('密码设置成功,请重新登陆');
  // Only the valid password was sent, and without a session, although the story began logged in.
  expect(city.asked(recoverPassword).map(({ sessionId }) => sessionId)).toEqual(['']);

  await field(phone, '请输入密码').fill('sunny8');
  // The new password ends the old session, while the number stays filled in for the next login.
  expect(await phone.stored(SESSION_KEY)).toBe('');
  await expect(field(phone, '请输入手机号码')).toHaveValue(wang.phone);
  await button(phone, '登录').tap();
  await phone.showsToast('登录成功');
});

test('through WeChat: the phone number is bound once, later the account is known', async ({
  phone,
  city,
}) => {
  // The consent sheet lies on the phone's screen, not in the page. A locator is looked up anew at
  // each use, so this one serves both logins.
  const allow = phone.screen.getByRole('button', { name: '允许' });
  await openLogin(phone);
  await button(phone, '微信登录').tap();
  await allow.tap();
  await expect(phone.top.getByText('山间的风')).toBeVisible();
  // WeChat's consent alone is no login yet; the phone number still has to be bound.
  expect((await user(phone)).IS_LOGIN).toBe('0');
  await takeCode(phone, wang.phone);
  await button(phone, '确定').tap();
  await phone.showsToast('手机号码绑定成功');
  expect((await user(phone)).NICK_NAME).toBe(wang.nickname);

  // Emptying the user and the session makes the phone forget the account, so the second login
  // rests on what the city remembers.
  await phone.open(LOGIN, { store: { [USER_KEY]: '', [SESSION_KEY]: '' } });
  await button(phone, '微信登录').tap();
  await allow.tap();
  await phone.showsToast('登录成功');
  expect((await user(phone)).NICK_NAME).toBe(wang.nickname);
  expect(times(city, thirdLogin)).toBe(2);
});

test('a phone number of another WeChat account is bound only to who insists', async ({ phone, city }) => {
  await openLogin(phone);
  await button(phone, '微信登录').tap();
  await phone.screen.getByRole('button', { name: '允许' }).tap();
  await expect(phone.top.getByText('山间的风')).toBeVisible();
  await button(phone, '确定').tap();
  await phone.showsToast('请输入验证码');
  await field(phone, '请输入手机号码').fill(chen.phone);
  await button(phone, '获取验证码').tap();
  // Declining leaves it at one request and frees the button, so the user can ask again.
  await button(phone, '否').tap();
  await expect(button(phone, '获取验证码')).toBeEnabled();
  expect(times(city, thirdBindCode)).toBe(1);

  await button(phone, '获取验证码').tap();
  await button(phone, '是').dblclick();
  await readCode(phone);
  // The first 0 is the request that was declined, the second the new try, and the 1 follows the
  // consent. The double tap on it adds no fourth.
  expect(city.asked(thirdBindCode).map(({ parameters }) => parameters.MANDATORY)).toEqual([0, 0, 1]);
  await button(phone, '确定').tap();
  await phone.showsToast('手机号码绑定成功');
  expect((await user(phone)).NICK_NAME).toBe(chen.nickname);
});

test('a new phone number logs out and is the one to log in with', async ({ phone, city }) => {
  await openAbove(phone, 'city-app/bindphone.html');
  await field(phone, '请输入新的手机号码').fill(chen.phone);
  await field(phone, '请输入短信验证码').fill('123456');
  await button(phone, '获取验证码').tap();
  await phone.showsToast('该手机号已经注册');
  // The refused number also clears the code typed before, which could not belong to the next
  // number.
  await expect(field(phone, '请输入短信验证码')).toHaveValue('');

  await field(phone, '请输入新的手机号码').fill(NEW_PHONE);
  await takeCode(phone);
  await button(phone, '确定').dblclick();
  await phone.showsToast('绑定成功,请重新登录');
  expect(await phone.stored(SESSION_KEY)).toBe('');
  expect(await user(phone)).toMatchObject({ IS_LOGIN: '', PHONE: '' });
  expect(times(city, changePhone)).toBe(1);
  // The new number leads to the same resident, so the account was changed and not created.
  expect(city.residents.withPhone(NEW_PHONE)?.nickname).toBe(wang.nickname);

  await phone.open(LOGIN);
  // The number is filled in although PHONE in the user record is now empty, so it is remembered
  // apart from that record.
  await expect(field(phone, '请输入手机号码')).toHaveValue(NEW_PHONE);
});

test('the first login password and its changes', async ({ phone, city }) => {
  // This is the city's own record, not a copy: emptying the password makes the settings page offer
  // to set one, and later checks read the changes from it.
  const me = city.residents.withPhone(wang.phone)!;
  me.password = '';
  // The open task "T2" is what the message about the finished beginner's task depends on further
  // down.
  const store = { [undoneTasks.key]: '{"44959712":"T2"}' };
  await phone.open('city-app/settings.html', { loggedIn: true, store });
  await button(phone, '设置登录密码').tap();
  await field(phone, '请输入新登录密码').fill('sunny8');
  await field(phone, '请确认新登录密码').fill('sunny9');
  await button(phone, '确定').tap();
  await phone.showsToast('两次输入的密码不一致');
  await field(phone, '请确认新登录密码').fill('sunny8');
  await button(phone, '确定').tap();
  await phone.showsToast('密码设置成功');
  expect(me.password).toBe(passwordDigest('sunny8'));
  // The page stays until the user has read what the password was worth.
  await expect(phone.top.getByText('恭喜您完成新手任务：设置登录密码')).toBeVisible();
  await button(phone, '关闭').tap();

  await button(phone, '修改登录密码').tap();
  await field(phone, '请输入原始密码').fill('sunny9');
  await field(phone, '请输入新登录密码').fill('rainy7');
  await field(phone, '请确认新登录密码').fill('rainy7');
  await button(phone, '确定').tap();
  await phone.showsToast('原始密码错误');
  await field(phone, '请输入原始密码').fill('sunny8');
  await button(phone, '确定').dblclick();
  await phone.showsToast('密码修改成功');
  expect(me.password).toBe(passwordDigest('rainy7'));
  await expect(button(phone, '修改登录密码')).toBeVisible();
  // One goback for setting the password and one for changing it; the double tap adds none.
  expect((await phone.addresses()).filter((address) => address === 'kqapp://goback')).toHaveLength(2);
});

test('a refusal that has other reasons does not say that a new password or number is none', async ({
  phone,
  city,
}) => {
  await openAbove(phone, 'city-app/modifyloginpwd.html');
  await field(phone, '请输入原始密码').fill('abc123');
  await field(phone, '请输入新登录密码').fill('rainy7');
  await field(phone, '请确认新登录密码').fill('rainy7');
  // An answer with nothing in it leaves open whether the password was changed, so the page must
  // not call it a failure. The old password still works at the next tap.
  city.fail(changePassword, 'nothing', { once: true });
  await button(phone, '确定').tap();
  await phone.showsToast('暂时无法确认，新密码可能已经生效');
  await button(phone, '确定').tap();
  await phone.showsToast('密码修改成功');

  await openAbove(phone, 'city-app/bindphone.html');
  await field(phone, '请输入新的手机号码').fill(NEW_PHONE);
  await takeCode(phone);
  city.lose(changePhone, { once: true });
  // With the change lost and this call refused as well, the page cannot tell whether the number
  // was bound. Once the scenes are forgotten, the next tap succeeds.
  city.refuse(unreadMessageCount, 'MSG10001', '请稍后再试');
  await button(phone, '确定').tap();
  await phone.showsToast('暂时无法确认，新手机号可能已经绑定');
  city.forgetScenes();
  await button(phone, '确定').tap();
  await phone.showsToast('绑定成功,请重新登录');
  expect(times(city, changePhone)).toBe(1);
});

test('a login without a session is none, and a phone that shows no toast keeps nobody waiting', async ({
  phone,
  city,
}) => {
  await openLogin(phone);
  await field(phone, '请输入手机号码').fill(wang.phone);
  await field(phone, '请输入密码').fill('abc123');
  // The answer claims a login but has no session, which its type does not allow; hence the cast.
  // The page must report a server fault and leave the user logged out.
  city.answer(passwordLogin, { IS_LOGIN: 1, NICK_NAME: '王小满' } as never, { once: true });
  await button(phone, '登录').tap();
  await phone.showsToast(/服务器开小差了/);
  expect((await user(phone)).IS_LOGIN).toBe('');

  // The toast is replaced by one that does nothing, so a login that waited for it to appear would
  // never close.
  await phone.top.locator('body').evaluate(() => {
    window.x_toast = { showShortBottom() {} };
  });
  await button(phone, '登录').tap();
  await expect(field(phone, '请输入新的手机号码')).toBeVisible();
  expect((await user(phone)).IS_LOGIN).toBe('1');
});

test('the back arrow goes through the views, then home to a page that needs no login', async ({ phone }) => {
  await openLogin(phone);
  const back = phone.top.getByRole('button', { name: '返回' });
  await button(phone, '注册').tap();
  await expect(phone.top.getByRole('heading', { name: '注册账号' })).toBeVisible();
  // Only one step back may come of the double tap: a second would leave the login page, and the
  // next button would not be found.
  await back.dblclick();
  await button(phone, '忘记密码').tap();
  await expect(phone.top.getByRole('heading', { name: '忘记密码' })).toBeVisible();
  await back.tap();
  await back.tap();
  // The last step back goes home, since the page below would only ask for a login again.
  await expect.poll(() => phone.lastAddress()).toBe('kqapp://home');
});

test('who is logged out twice in the middle of a form logs in once and goes on', async ({ phone }) => {
  await phone.open('', { loggedIn: true });
  // The push has to wait until a page has registered for it, or there would be no callback to
  // receive it.
  await expect.poll(() => phone.asked('registerPushListener')).toHaveLength(1);
  await phone.go('kqapp://open/city-app/bindphone.html');
  await field(phone, '请输入新的手机号码').fill(NEW_PHONE);
  // Two pages are open at first; the first push adds a third and the second a fourth.
  for (const pages of [3, 4]) {
    await phone.push('90001', '您的账号已在另一台手机登录');
    await phone.screen.getByRole('button', { name: '确定' }).tap();
    await expect.poll(() => phone.pages()).toHaveLength(pages);
  }
  await field(phone, '请输入手机号码').fill(wang.phone);
  await field(phone, '请输入密码').fill('abc123');
  await button(phone, '登录').tap();
  // A single login leads back past both added pages, and the form still holds what was typed.
  await expect(field(phone, '请输入新的手机号码')).toHaveValue(NEW_PHONE);
});

test('a login page that the phone loads anew shows the same view', async ({ phone }) => {
  await openLogin(phone);
  await button(phone, '注册').tap();
  const heading = phone.top.getByRole('heading', { name: '注册账号' });
  await expect(heading).toBeVisible();
  // The body is emptied before the reload, so the heading seen afterwards can only come from the
  // newly loaded page.
  await phone.top.locator('body').evaluate(() => {
    document.body.replaceChildren();
    location.reload();
  });
  await expect(heading).toBeVisible();
  // The way back survives the reload too: it leads to the login view and not out of the page.
  await phone.top.getByRole('button', { name: '返回' }).tap();
  await expect(button(phone, '注册')).toBeVisible();
});
