import { expect, test } from 'vitest';
import { passwordLogin, updateUser } from '../../../contract/account';
import { membership as memberRecord, privileges } from '../../../contract/membership';
import { pointBalance, pointRecordList, pointTaskDone } from '../../../contract/points';
import { accounts } from '../accounts';
import { lines } from '../bus/lines';
import { holders } from '../cards/holders';
import { ride } from '../cards/ride';
import { virtualCards } from '../cards/virtualCards';
import { openCity } from '../openCity';
import { points } from '../points';
import { passwordDigest } from '../Residents';
import { membership } from './membership';

const { rider, newcomer } = holders;
const DAY = 24 * 3600;

const openMemberCity = () => openCity([virtualCards, accounts, points, membership]);

test('the balance is what the records of beans leave, and a daily task earns once a day', () => {
  const { ask, wait } = openMemberCity();
  const balance = () => ask(rider, pointBalance, {}).USABLE_POINTS;
  const records = (TYPE: 0 | 1 | 2) =>
    ask(rider, pointRecordList, { TYPE, PAGE_INDEX: 1, PAGE_CAPACITY: 1000 }).LIST;
  const before = balance();
  const states = [0, 0, DAY].map((seconds) => {
    wait(seconds);
    return ask(rider, pointTaskDone, { TASK_ID: '10001' }).DONE_STATE;
  });
  expect(states).toEqual([1, 0, 1]);
  expect(balance()).toBe(before + 10);

  expect(records(0)[0]).toMatchObject({ INCOME_TYPE: 1, CHANGE_POINTS: 5, TITLE: '申请每日试用' });
  expect(records(0).reduce((sum, { CHANGE_POINTS }) => sum + CHANGE_POINTS, 0)).toBe(balance());
  expect(records(1).length + records(2).length).toBe(records(0).length);
  expect(records(2).every(({ CHANGE_POINTS }) => CHANGE_POINTS < 0)).toBe(true);
});

test('rides raise a member on the first day of the next month', () => {
  const { ask, userOf, wait } = openMemberCity();
  const record = () => ask(newcomer, memberRecord, {});
  expect(record()).toMatchObject({ GRADE_CODE: 'G1', VALUE: 0, PROGRESS: '0' });
  for (let rides = 0; rides < 10; rides++) ride(userOf(newcomer).cards[0]!, lines[0]!, new Date(2024, 4, 20));
  expect(record()).toMatchObject({ GRADE_CODE: 'G1', VALUE: 3800, PROGRESS: '11', RANKING_TEXT: '第3名' });
  wait(12 * DAY);
  expect(record().GRADE_CODE).toBe('G2');

  const privilegesOf = (GRADE_CODE: string) => ask(newcomer, privileges, { GRADE_CODE }).LIST.length;
  expect(privilegesOf('G2')).toBeGreaterThan(privilegesOf('G1'));
});

test('the next login tells what a user has changed', () => {
  const { ask } = openMemberCity();
  for (const change of [{ NICK_NAME: '小陈' }, { SEX: 2 }, { BIRTHDAY: '1988-11-11' }] as const)
    ask(newcomer, updateUser, change);
  expect(() => ask(newcomer, updateUser, { BIRTHDAY: '2024-05-21' })).toThrow('生日');
  const login = {
    USERNAME: newcomer.phone,
    PASSWD: passwordDigest('abc123'),
    SOURCE: '',
    IMEI: '',
    CID: '',
    VER: '',
  };
  expect(ask(newcomer, passwordLogin, login)).toMatchObject({
    NICK_NAME: '小陈',
    SEX: 2,
    BIRTHDAY: '1988-11-11',
  });
});
