import { expect, test } from 'vitest';
import { readSections } from './Section';

test('what an entry leaves out stays as it was, but without an entry there is no daily trial', () => {
  const times = { START_TIME: '2024-05-20 12:00:00', END_TIME: '2024-05-20 14:00:00' };
  const first = readSections([
    { AD_ID: 'trier_day_sku', TITLE: '保温杯', GOTO: 'module=trial-app&page=dailytrial', ...times },
    { AD_ID: 'trier_luck_sku', TITLE: '一豆试手气' },
  ]);
  const second = readSections([{ AD_ID: 'trier_day_sku', TITLE: '绿萝', GOTO: null, END_TIME: null }], first);
  expect(second).toMatchObject({
    trier_day_sku: {
      title: '绿萝',
      target: 'module=trial-app&page=dailytrial',
      times: { start: times.START_TIME, end: times.END_TIME },
    },
    trier_luck_sku: { title: '一豆试手气' },
  });
  expect(readSections([], second).trier_day_sku).toBeUndefined();
});
