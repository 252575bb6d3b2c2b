import { expect, test } from 'vitest';
import { readApplyRecord, readLossRecord } from './CardRecord';

test.each([undefined, null, '', 'null'])('a lost card with the number %s is unknown', (CARD_NO) => {
  expect(readLossRecord({ CARD_NO }).lines[0]).toBe('卡号未知');
});

test('records in states that are known, and in those that nobody knows yet', () => {
  const application = readApplyRecord({ APPLY_STATE: 2, TOTAL_AMOUNT: 20.5 });
  expect([application.state?.word, application.lines.at(-1)]).toEqual(['已发货', '金额：20.5元']);
  const loss = readLossRecord({ CARD_NO: 98001, STATE: -1, RENT_BIKE: 1 });
  expect([loss.state?.word, loss.lines[0], loss.lines.at(-1)]).toEqual([
    '已拒绝',
    '卡号：98001',
    '已开通自行车租赁',
  ]);
  expect([readApplyRecord({ APPLY_STATE: 3 }).state, readLossRecord({ STATE: 2 }).state]).toEqual([
    undefined,
    undefined,
  ]);
});
