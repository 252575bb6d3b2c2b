import { expect, test } from 'vitest';
import { HTTPException, KQException } from './failures';
import { mayBeDone } from './mayBeDone';

test.each([
  ['no answer in time', new HTTPException(-1, ''), true],
  ['a connection that died', new HTTPException(0, ''), true],
  ['a copy that the browser sent', new KQException('', '400001', '请求签名无效'), true],
  ['a fault in the server', new KQException('', '400011', ''), true],
  ['a missing login', new HTTPException(403, ''), false],
  ['a refusal', new KQException('', 'MEL100005', '余额不足'), false],
])('after %s', (_, failure, expected) => {
  expect(mayBeDone(failure)).toBe(expected);
});
