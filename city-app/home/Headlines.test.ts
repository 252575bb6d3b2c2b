import { afterEach, expect, test, vi } from 'vitest';
import { markDeviceReady } from '../../framework/runtime/phone/deviceReady';
import { beginVisit, endVisit } from '../../framework/runtime/visit';
import { Headlines } from './Headlines';

afterEach(() => {
  endVisit();
  vi.useRealTimers();
});

test('the phone is asked until it has news, and never twice within a minute', async () => {
  localStorage.clear();
  vi.useFakeTimers();
  markDeviceReady();
  beginVisit();
  const getNewsList = vi.fn();
  Object.assign(window, { x_thirdparty: { getNewsList } });
  const show = vi.fn();
  const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

  // It says nothing, then that it has failed.
  new Headlines(show).load();
  await pass(59_000);
  endVisit();
  beginVisit();
  await pass(900);
  expect(getNewsList).toHaveBeenCalledTimes(1);
  getNewsList.mockImplementation((_, fail) => fail('busy'));
  await pass(60_000);
  expect(getNewsList).toHaveBeenCalledTimes(2);

  getNewsList.mockImplementation((found) => found('[{"title":" "},{"title":"夜班车增加"}]'));
  await pass(600_000);
  expect(getNewsList).toHaveBeenCalledTimes(3);
  expect(show).toHaveBeenLastCalledWith([{ title: '夜班车增加' }]);
});
