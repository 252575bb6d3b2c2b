import { beforeEach, expect, test, vi } from 'vitest';
import { changeCall } from '../../contract/ApiCall';
import { appSession } from '../runtime/store/session';
import { post } from './post';

const book = changeCall<{ PHONE: string; STATE: number }>('meal-api/book');

beforeEach(() => {
  vi.restoreAllMocks();
  Object.assign(window, { api: '/city-api', token: 'morqel', logdebug: true });
});

test('the log tells the course of a request, not whose it is', async () => {
  appSession.id = 'S1';
  const reply = '{"RSPCD":"MEAL12","RSPMSG":"余额不足","BODY":{"REAL_NAME":"小满"}}';
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response(reply));
  const [log, error] = [vi.spyOn(console, 'log'), vi.spyOn(console, 'error')];
  await post(book, { PHONE: '13800138000', STATE: 1 });
  expect([...log.mock.calls, ...error.mock.calls].flat()).toEqual([
    'POST请求日志=>准备发送#####请求路径=>/city-api/book#####报文=>{"PHONE":"***","STATE":1}',
    'POST请求日志=>响应成功#####请求路径=>/city-api/book#####报文=>{"RSPCD":"MEAL12","RSPMSG":"余额不足","BODY":{"REAL_NAME":"***"}}',
    'POST请求日志=>请求处理失败$$$$$请求路径=>/city-api/book$$$$$错误码=>MEAL12$$$$$错误描述=>余额不足',
  ]);
});

test('the log names each failed call once, also one that nobody hears of', async () => {
  vi.spyOn(window, 'fetch').mockImplementation(async () => new Response('', { status: 500 }));
  const error = vi.spyOn(console, 'error');
  await post(book, { PHONE: '', STATE: 1 }, { quiet: true, findOut: async () => ({}) });
  expect(error.mock.calls).toEqual([
    ['POST请求日志=>请求处理失败$$$$$请求路径=>/city-api/book$$$$$错误码=>500$$$$$错误描述=>未知错误'],
  ]);
});
