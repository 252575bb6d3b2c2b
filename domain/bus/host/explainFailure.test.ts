import { beforeEach, expect, test } from 'vitest';
import { listen } from '../../../framework/runtime/eventBus';
import { ToastEvent } from '../../../framework/runtime/events';
import { HTTPException, KQException } from '../../../framework/server/failures';
import { explainFailure } from './explainFailure';

const TEXTS =
  '<strings><entry key="400004">请登录</entry><entry key="7">甲</entry><entry key="7">乙</entry></strings>';

const said: unknown[] = [];
listen(ToastEvent, ({ text }) => said.push(text));

beforeEach(() => {
  said.length = 0;
  window.error_txt = `data:text/xml,${encodeURIComponent(TEXTS)}`;
});

test.each([
  [new KQException('', '400004', 'x'), ['请登录']],
  [new KQException('', '7', ''), ['甲', '乙']],
  [new KQException('', '9', ''), ['程序员哥哥正在紧急修复中...(9)']],
  [new HTTPException(500, ''), ['程序员哥哥正在紧急修复中...(500)']],
  [new HTTPException(-1, ''), ['网络好像开小差咯']],
])('%o', async (failure, words) => {
  explainFailure(failure);
  await expect.poll(() => said).toEqual(words);
});
