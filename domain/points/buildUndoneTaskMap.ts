import type { PointTaskGroup } from '../../contract/points';
import { writeLocal } from '../../framework/runtime/localStore';
import { UNDONE_TASKS_KEY } from '../../framework/runtime/storeKeys';
import { list, number, type SentList, text, texts } from '../../framework/server/sent';

/** Keeps which action completes which undone task, from the server's list. Later calls complete them by it. */
export function buildUndoneTaskMap(groups: SentList<PointTaskGroup> | undefined): void {
  const undone: Record<string, string> = {};
  for (const task of list(groups).flatMap((group) => list(group.TASK_ITEM))) {
    if (Math.trunc(number(task.IS_DONE, 1)) !== 0) continue;
    const id = text(task.TASK_ID);
    for (const trigger of task.TRIGGER_LIST ? texts(task.TRIGGER_LIST) : [id]) undone[trigger] = id;
  }
  writeLocal(UNDONE_TASKS_KEY, JSON.stringify(undone));
}
