import type { PointTaskGroup } from '../../contract/points';
import { handOver, textHandOver } from '../../framework/runtime/store/handOver';
import { list, type SentList, text, texts, whole } from '../../framework/server/sent';
import { today } from './today';

/** Which action completes which undone task: the id of the action, and that of the task. */
export const undoneTasks = handOver<Record<string, unknown>>(
  'waognqvljwrsqgslotzz8kbfraiygu15pjx',
  'user',
  (stored) => ({ ...stored }),
);

/** The day of that list: on the next one, daily tasks are undone again. */
const listDay = textHandOver('undonetasksday', 'user');

export const hasTasksOfToday = (): boolean => Boolean(undoneTasks.read()) && listDay.read() === today();

/** Keeps what the server's list says of the undone tasks. Later calls complete them by it. */
export function buildUndoneTaskMap(groups: SentList<PointTaskGroup> | undefined): void {
  const undone: Record<string, string> = {};
  for (const task of list(groups).flatMap((group) => list(group.TASK_ITEM))) {
    if (whole(task.IS_DONE, 1) !== 0) continue;
    const id = text(task.TASK_ID);
    for (const trigger of task.TRIGGER_LIST ? texts(task.TRIGGER_LIST) : [id]) undone[trigger.trim()] = id;
  }
  undoneTasks.leave(undone);
  listDay.leave(today());
}
