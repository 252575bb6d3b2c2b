import { beforeEach, expect, test, vi } from 'vitest';
import { updateUser } from '../../contract/account';
import { readLocalObject, writeLocal } from '../../framework/runtime/store/localStore';
import { loadSessionAndUser, USER_KEY } from '../../framework/runtime/store/session';
import { changeUser } from './changeUser';

/** Answer the calls with a yes, in the order in which the test wants it. */
const answers: (() => void)[] = [];
vi.spyOn(window, 'fetch').mockImplementation(
  () =>
    new Promise((resolve) => {
      answers.push(() => resolve(new Response('{"RSPCD":"000000","RSPMSG":"succeed"}')));
    }),
);

const store = (record: object) => writeLocal(USER_KEY, JSON.stringify(record));
const stored = () => readLocalObject(USER_KEY);

beforeEach(() => {
  answers.length = 0;
  store({ USER_ID: 'U1', NICK_NAME: '小满', SEX: '2' });
  loadSessionAndUser();
});

test('a late answer to an older choice changes nothing', async () => {
  const man = changeUser(updateUser, { SEX: 1 });
  const woman = changeUser(updateUser, { SEX: 2 });
  const birthday = changeUser(updateUser, { BIRTHDAY: '1992-05-21' });
  answers[2]!();
  expect(await birthday).toBe(true);
  answers[1]!();
  expect(await woman).toBe(true);
  answers[0]!();
  expect(await man).toBe(false);
  expect(stored()).toMatchObject({ SEX: '2', BIRTHDAY: '1992-05-21' });
});

test('what another page has stored meanwhile stays, and another user gets nothing', async () => {
  const renamed = changeUser(updateUser, { NICK_NAME: '小陈' });
  store({ USER_ID: 'U1', NICK_NAME: '小满', PHONE: '13712345678' });
  answers[0]!();
  expect(await renamed).toBe(true);
  expect(stored()).toMatchObject({ NICK_NAME: '小陈', PHONE: '13712345678' });

  const late = changeUser(updateUser, { NICK_NAME: '小王' });
  store({ USER_ID: 'U2', NICK_NAME: '陈立' });
  answers[1]!();
  expect(await late).toBe(false);
  expect(stored()).toEqual({ USER_ID: 'U2', NICK_NAME: '陈立' });
});
