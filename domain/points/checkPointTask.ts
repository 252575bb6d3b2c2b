import { pointTaskDone, TaskType } from '../../contract/points';
import { loadLater } from '../../framework/page/loadLater';
import { taskconfigGlobal } from '../../framework/runtime/globals';
import { isLoggedIn } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { withValues } from '../../framework/runtime/withValues';
import { normalizeApiPath } from '../../framework/server/normalizeApiPath';
import { post } from '../../framework/server/post';
import { text, whole } from '../../framework/server/sent';
import { loadUndoneTasks } from './loadUndoneTasks';
import { hasTasksOfToday, undoneTasks } from './undoneTasks';

const loadTaskDialog = loadLater(() => import('./TaskDialogModule'));

const bare = (path: string) => path.trim().replace(/^\//, '');

/** The action that a call of this path stands for. */
function triggerOf(path: string): string | undefined {
  const called = bare(normalizeApiPath(path));
  return Object.entries(taskconfigGlobal() ?? {})
    .find(([known]) => bare(known) === called)?.[1]
    .trim();
}

/** The list of tasks may have been rebuilt since it was read. */
function removeDoneTask(trigger: string, taskId: unknown): void {
  const undone = undoneTasks.read() ?? {};
  if (undone[trigger] !== taskId) return;
  delete undone[trigger];
  undoneTasks.leave(undone);
}

/** Tells the user what a task was worth. Ends when they know. */
async function showTaskDoneResult(points: number, isNoviceTask: boolean, title: string): Promise<void> {
  if (!isNoviceTask) {
    toast(`恭喜您完成每日任务: ${title},获得${points}试豆`);
    return new Promise((known) => setTimeout(known, 2000));
  }
  const loaded = await loadTaskDialog();
  if (!loaded) return undefined;
  const dialog = withValues(new loaded.TaskDialogModule(), { points, label: `恭喜您完成新手任务：${title}` });
  dialog.showOverlay();
  return new Promise((known) => dialog.addEventListener('overlay-hide', () => known()));
}

/**
 * Completes the point task that a successful call was the action for. A page whose calls complete tasks gives this to
 * startPage as "afterCall"; one that closes after its call waits for this first, or the user never sees the dialog.
 */
export async function checkPointTask(path: string): Promise<void> {
  const trigger = path === pointTaskDone.path ? undefined : triggerOf(path);
  if (!trigger) return;
  // A login closes its page before the list of tasks is there, and each day has its own.
  if (!hasTasksOfToday() && isLoggedIn()) await loadUndoneTasks();
  const taskId = undoneTasks.read()?.[trigger];
  if (!taskId) return;
  const done = await post(pointTaskDone, { TASK_ID: text(taskId) }, { onFailure: () => true });
  if (!done) return;

  const [state, points, type] = [whole(done.DONE_STATE), whole(done.POINTS), whole(done.TASK_TYPE)];
  if (Number.isNaN(state)) return;
  if (state === 1) {
    if (Number.isNaN(points + type)) return;
    await showTaskDoneResult(points, type === TaskType.once, text(done.TITLE));
  }
  removeDoneTask(trigger, taskId);
}
