import { randomInt, randomUUID } from 'node:crypto';
import {
  changeIcon,
  changePassword,
  changePhone,
  changePhoneCode,
  logOut,
  passwordLogin,
  recoverPassword,
  recoveryCode,
  register,
  registerCode,
  setPassword,
  smsLogin,
  smsLoginCode,
  thirdBindCode,
  thirdBindPhone,
  thirdLogin,
  updateUser,
} from '../../contract/account';
import { answer, answerUser, type CityPart, type CityUser, Refusal, sessionInvalid } from './answer';
import { levelOf } from './members/levels';
import { chen, userRecord } from './Residents';
import { dayText } from './times';

const CODE_MINUTES = 5;

/** Somebody whom WeChat knows and the city does not yet. */
type Stranger = Pick<CityUser, 'nickname' | 'sex' | 'icon'> & { unionId: string };

const checkDigest = (digest: string) => {
  if (!/^[0-9a-f]{32}$/.test(digest)) throw new Refusal('USR100001', '密码格式错误');
};

/** Logs people in and out, and changes what they log in with and what is said of them. */
export const accounts: CityPart = (city) => {
  const { residents } = city;
  const codes = new Map<string, { code: string; until: number }>();
  const usersByUnionId = new Map([['another-wechat-account', residents.withPhone(chen.phone)!]]);
  const strangers = new Map<string, Stranger>();

  /** A code only serves what it was sent for. */
  const sendCode = (purpose: string, phone: string) => {
    if (!/^1\d{10}$/.test(phone)) throw new Refusal('USR100002', '手机号码格式错误');
    const code = String(randomInt(100_000, 1_000_000));
    codes.set(purpose + phone, { code, until: city.now().getTime() + CODE_MINUTES * 60_000 });
    city.sendSms(phone, `【泓岭行】您的验证码是${code}，${CODE_MINUTES}分钟内有效，请勿告诉他人。`);
    return {};
  };
  const checkCode = (purpose: string, phone: string, code: string) => {
    const sent = codes.get(purpose + phone);
    if (sent?.code !== code || city.now().getTime() > sent.until) {
      throw new Refusal('USR100003', '验证码错误或已过期');
    }
    codes.delete(purpose + phone);
  };

  const userWithPhone = (phone: string): CityUser => {
    const user = residents.withPhone(phone);
    if (!user) throw new Refusal('USR100004', '该手机号还没有注册，请先注册');
    return user;
  };
  const checkFree = (phone: string) => {
    if (residents.withPhone(phone)) throw new Refusal('USR100005', '该手机号已经注册');
  };
  const logIn = (user: CityUser) => ({
    ...userRecord(user, levelOf(user, city.now())),
    SESSION_ID: residents.logIn(user),
  });

  return [
    answer(passwordLogin, ({ USERNAME, PASSWD }) => {
      checkDigest(PASSWD);
      const user = residents.withPhone(USERNAME);
      if (!user) throw new Refusal('USR100007', '用户不存在');
      if (user.password !== PASSWD) throw new Refusal('USR100008', '密码错误');
      return logIn(user);
    }),

    answer(smsLoginCode, ({ PHONE }) => sendCode('login', userWithPhone(PHONE).phone)),
    answer(smsLogin, ({ PHONE, SMS_CODE }) => {
      checkCode('login', PHONE, SMS_CODE);
      return logIn(userWithPhone(PHONE));
    }),

    answer(registerCode, ({ PHONE }) => {
      checkFree(PHONE);
      return sendCode('register', PHONE);
    }),
    answer(register, ({ PHONE, SMS_CODE, PASSWD }) => {
      checkDigest(PASSWD);
      checkCode('register', PHONE, SMS_CODE);
      checkFree(PHONE);
      return logIn(residents.add({ phone: PHONE, password: PASSWD }));
    }),

    answer(recoveryCode, ({ PHONE }) => sendCode('recovery', userWithPhone(PHONE).phone)),
    answer(recoverPassword, ({ PHONE, SMS_CODE, PASSWD }) => {
      checkDigest(PASSWD);
      checkCode('recovery', PHONE, SMS_CODE);
      userWithPhone(PHONE).password = PASSWD;
      return {};
    }),

    answerUser(changePhoneCode, ({ PHONE }) => {
      checkFree(PHONE);
      return sendCode('change', PHONE);
    }),
    answerUser(changePhone, ({ PHONE, SMS_CODE }, user, { sessionId }) => {
      checkCode('change', PHONE, SMS_CODE);
      checkFree(PHONE);
      user.phone = PHONE;
      residents.logOut(sessionId);
      return {};
    }),

    answerUser(changePassword, ({ OLD_PASSWD, NEW_PASSWD }, user) => {
      checkDigest(NEW_PASSWD);
      if (user.password !== OLD_PASSWD) throw new Refusal('USR100006', '原始密码错误');
      user.password = NEW_PASSWD;
      return {};
    }),
    answerUser(setPassword, ({ NEW_PASSWD }, user) => {
      checkDigest(NEW_PASSWD);
      // Who has heard no answer sends the same one again.
      if (user.password && user.password !== NEW_PASSWD) throw new Refusal('USR100011', '已设置过登录密码');
      user.hasSetPassword ||= !user.password;
      user.password = NEW_PASSWD;
      return {};
    }),

    answerUser(updateUser, (change, user) => {
      if ('NICK_NAME' in change) {
        if (!change.NICK_NAME.trim()) throw new Refusal('USR100009', '昵称不能为空');
        user.nickname = change.NICK_NAME;
      } else if ('SEX' in change) {
        user.sex = change.SEX;
      } else {
        if (!(change.BIRTHDAY <= dayText(city.now()))) throw new Refusal('USR100010', '生日不正确');
        user.birthday = change.BIRTHDAY;
      }
      return {};
    }),
    answerUser(changeIcon, ({ ICON }, user) => {
      user.icon = ICON;
      return {};
    }),
    answerUser(logOut, (_parameters, _user, { sessionId }) => {
      residents.logOut(sessionId);
      return {};
    }),

    answer(thirdLogin, ({ UNION_ID, NICK_NAME, SEX, ICON }) => {
      const known = usersByUnionId.get(UNION_ID);
      if (known) return logIn(known);
      const stranger: Stranger = {
        unionId: UNION_ID,
        nickname: NICK_NAME,
        sex: SEX === 2 ? 2 : 1,
        icon: ICON,
      };
      const SESSION_ID = randomUUID();
      strangers.set(SESSION_ID, stranger);
      const nobody = { userId: '', phone: '', password: '', address: '', birthday: '', referralCode: '' };
      return { ...userRecord({ ...nobody, ...stranger }, 0), IS_LOGIN: 0, SESSION_ID };
    }),
    answer(thirdBindCode, ({ PHONE, MANDATORY }) => {
      const isTaken = [...usersByUnionId.values()].some((user) => user.phone === PHONE);
      if (isTaken && !MANDATORY) return { PHONE_BIND_THIRD: 1 };
      sendCode('bind', PHONE);
      return { PHONE_BIND_THIRD: 0 };
    }),
    answer(thirdBindPhone, ({ PHONE, SMS_CODE }, { sessionId }) => {
      const stranger = strangers.get(sessionId);
      if (!stranger) throw sessionInvalid();
      checkCode('bind', PHONE, SMS_CODE);
      const { unionId, ...profile } = stranger;
      const user = residents.withPhone(PHONE) ?? residents.add({ ...profile, phone: PHONE });
      for (const [other, bound] of usersByUnionId) if (bound === user) usersByUnionId.delete(other);
      usersByUnionId.set(unionId, user);
      strangers.delete(sessionId);
      return logIn(user);
    }),
  ];
};
