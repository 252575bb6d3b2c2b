import { expect, test } from 'vitest';
import { readLocal } from '../../framework/runtime/store/localStore';
import { buildUndoneTaskMap, undoneTasks } from './undoneTasks';

const mapOf = (groups: unknown) => {
  buildUndoneTaskMap(groups as never);
  return JSON.parse(readLocal(undoneTasks.key));
};

test('keeps what completes which undone task; a task without triggers completes by its own id', () => {
  const tasks = [
    { TASK_ID: 'A', IS_DONE: 0, TRIGGER_LIST: [' 1', '2 '] },
    { TASK_ID: 'B', IS_DONE: '0' },
    { TASK_ID: 'C', IS_DONE: 1, TRIGGER_LIST: ['3'] },
    { TASK_ID: 'D', IS_DONE: 0, TRIGGER_LIST: [] },
  ];
  const later = { TASK_ITEM: [{ TASK_ID: 'E', IS_DONE: 0, TRIGGER_LIST: ['2'] }] };
  expect(mapOf([{ TASK_ITEM: tasks }, { TASK_TYPE: 2 }, later])).toEqual({ 1: 'A', 2: 'E', B: 'B' });
  expect(mapOf([])).toEqual({});
});
