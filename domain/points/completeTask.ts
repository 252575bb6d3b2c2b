import { pointTaskDone, TaskType } from '../../contract/points';
import { isLoggedIn } from '../../framework/runtime/store/session';
import { toastAndLeave } from '../../framework/runtime/toast';
import { withValues } from '../../framework/runtime/withValues';
import { isOffline, isRefusal } from '../../framework/server/failures';
import { type CallOptions, post } from '../../framework/server/post';
import { text, whole } from '../../framework/server/sent';
import { begunAction } from './begunAction';
import { loadUndoneTasks } from './loadUndoneTasks';
import { TaskDialogModule } from './TaskDialogModule';
import { hasTasksOfToday, undoneTasks } from './undoneTasks';

/** The list of tasks may have been rebuilt since it was read. */
function removeDoneTask(trigger: string, taskId: unknown): void {
  const undone = undoneTasks.read() ?? {};
  if (undone[trigger] !== taskId) return;
  delete undone[trigger];
  undoneTasks.leave(undone);
}

/** A daily task is forgotten when its toast is gone. */
const TOAST_LASTS = 2000;

/** Tells the user what was done. Ends when the page may close. */
export type Telling = () => Promise<void>;

/** Completes the point task of an action, which another page may have tried before. */
export async function completeTask(trigger: string, isAgain: boolean): Promise<Telling | undefined> {
  // A login closes its page before the list of tasks is there, and each day has its own.
  if (!hasTasksOfToday() && isLoggedIn()) await loadUndoneTasks();
  const taskId = undoneTasks.read()?.[trigger];
  const options: CallOptions & { isHarmless: true } = {
    quiet: true,
    // No task earns beans twice.
    isHarmless: true,
    onFailure(failure) {
      // The next page would only hear the same.
      if (isRefusal(failure) || (isAgain && !isOffline(failure))) begunAction.forget();
      return true;
    },
  };
  const done = taskId ? await post(pointTaskDone, { TASK_ID: text(taskId) }, options) : undefined;
  if (done || (!taskId && hasTasksOfToday())) begunAction.forget();
  if (!done) return undefined;

  const [state, points, type] = [whole(done.DONE_STATE), whole(done.POINTS), whole(done.TASK_TYPE)];
  const forget = () => removeDoneTask(trigger, taskId);
  if (state !== 1) {
    if (!Number.isNaN(state)) forget();
    return undefined;
  }
  if (Number.isNaN(points + type)) return undefined;
  const title = text(done.TITLE);
  return type === TaskType.once
    ? () => tellInDialog(points, `恭喜您完成新手任务：${title}`).then(forget)
    : () => {
        setTimeout(forget, TOAST_LASTS);
        return toastAndLeave(`恭喜您完成每日任务: ${title},获得${points}试豆`);
      };
}

async function tellInDialog(points: number, label: string): Promise<void> {
  const dialog = withValues(new TaskDialogModule(), { points, label });
  dialog.showOverlay();
  await new Promise((known) => dialog.addEventListener('overlay-hide', known));
}
