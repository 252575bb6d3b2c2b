import { expect, test } from 'vitest';
import {
  applicationFee,
  applicationList,
  applyForCard,
  applyForVirtualCard,
  cancelVirtualCardApplication,
  lossList,
  payApplication,
  reportLoss,
} from '../../../contract/applications';
import {
  bindIcCard,
  cardApplication,
  virtualCardApplication,
  virtualCardList,
} from '../../../contract/cards';
import { openCity } from '../openCity';
import { applications } from './applications';
import { holders } from './holders';
import { icCards } from './icCards';
import { losses } from './losses';
import { virtualApplications } from './virtualApplications';
import { virtualCards } from './virtualCards';

const { newcomer, withoutCard, applicant, refused } = holders;
const DAY = 24 * 3600;
const firstPage = { PAGE_INDEX: 1, PAGE_CAPACITY: 10 };
const father = { REAL_NAME: '陈国庆', PHONE_NO: '13900139000', ID_CARD_NUMBER: '98010219520101661X' };
const photos = {
  ID_CARD_PHOTO: 'http://a/1.jpg',
  ONE_INCH_PHOTO: 'http://a/2.jpg',
  INFO_PHOTO: 'http://a/3.jpg',
};

const open = () => openCity([virtualCards, applications, virtualApplications, losses, icCards]);

test('an elder’s card is applied for, paid, sent and bound', () => {
  const { ask, pay, wait } = open();
  const fees = { DEPOSIT: 10, RECHARGE_AMOUNT: 0, RENT_BIKE_DEPOSIT: 200 };
  const form = {
    ...father,
    ...photos,
    ...fees,
    CARD_TYPE: '2',
    ADDR: '柳岸路8号',
    RENT_BIKE: 1,
    POSTAGE: 1,
  } as const;
  expect(() => ask(newcomer, applyForCard, { ...form, DEPOSIT: 0 })).toThrow('费用');
  const id = ask(newcomer, applyForCard, form);
  expect(ask(newcomer, applicationFee, id)).toEqual({
    DEPOSIT: 10,
    POSTAGE_FEE: 12,
    RENT_BIKE_DEPOSIT: 200,
    TOTAL_AMOUNT: 222,
  });

  const state = () => ask(newcomer, cardApplication, id).APPLY_STATE;
  const { PAYMENT_STR } = ask(newcomer, payApplication, { ...id, PAYMENT: 'ALIPAY' });
  expect(new URLSearchParams(PAYMENT_STR).get('biz_content')).toContain('"222.00"');
  expect(state()).toBe(0);
  pay(PAYMENT_STR);
  expect(state()).toBe(1);
  expect(() => ask(newcomer, payApplication, { ...id, PAYMENT: 'ALIPAY' })).toThrow('已经支付');
  expect(() => ask(newcomer, bindIcCard, father)).toThrow('没有找到');
  wait(3 * DAY);
  expect(ask(newcomer, applicationList, firstPage).LIST).toMatchObject([
    { APPLY_STATE: 2, TOTAL_AMOUNT: '222.00' },
  ]);
  ask(newcomer, bindIcCard, father);
});

test('the card in the phone opens a day after it was applied for, unless the user has cancelled', () => {
  const { ask, wait } = open();
  const form = { ...father, ID_CARD_PHOTO: photos.ID_CARD_PHOTO };
  const stateOf = (holder: { phone: string }) => ask(holder, virtualCardList, {}).LIST[0]!.STATE;
  for (const holder of [withoutCard, refused, newcomer]) {
    if (holder === newcomer) expect(() => ask(holder, applyForVirtualCard, form)).toThrow('已经申请');
    else ask(holder, applyForVirtualCard, form);
  }
  const { APPLY_ID } = ask(withoutCard, virtualCardApplication, { CARD_TYPE: 'zdk_buscard' });
  ask(withoutCard, cancelVirtualCardApplication, { APPLY_ID });
  expect(() => ask(withoutCard, cancelVirtualCardApplication, { APPLY_ID })).toThrow('不能取消');
  expect([withoutCard, refused, applicant].map(stateOf)).toEqual([0, 1, 1]);
  wait(DAY);
  expect([withoutCard, refused, applicant].map(stateOf)).toEqual([0, 2, 2]);
});

test('a lost card is registered within a day', () => {
  const { ask, wait } = open();
  ask(newcomer, reportLoss, { ...father, CARD_TYPE: -1, RENT_BIKE: 0, POSTAGE: 0, SCHOOL_LEVEL: 1 });
  const states = () => ask(newcomer, lossList, firstPage).LIST.map(({ STATE }) => STATE);
  expect(states()).toEqual([0]);
  wait(DAY);
  expect(states()).toEqual([1]);
});
