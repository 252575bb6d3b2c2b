import { pointTaskDone, TaskType } from '../../contract/points';
import { loadLater } from '../../framework/page/loadLater';
import { pageCalm } from '../../framework/page/pageCalm';
import { taskconfigGlobal } from '../../framework/runtime/globals';
import { handOver } from '../../framework/runtime/store/handOver';
import { isLoggedIn } from '../../framework/runtime/store/session';
import { toastAndLeave } from '../../framework/runtime/toast';
import { onSeenAgain, visit } from '../../framework/runtime/visit';
import { within } from '../../framework/runtime/within';
import { withValues } from '../../framework/runtime/withValues';
import { isOffline, isRefusal } from '../../framework/server/failures';
import { normalizeApiPath } from '../../framework/server/normalizeApiPath';
import { type CallOptions, post } from '../../framework/server/post';
import { text, whole } from '../../framework/server/sent';
import { loadUndoneTasks } from './loadUndoneTasks';
import { hasTasksOfToday, today, undoneTasks } from './undoneTasks';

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

/** A page that closes after its call waits so long for the task that the call completes. */
const PATIENCE = 1500;
/** A daily task is forgotten when its toast is gone. */
const TOAST_LASTS = 2000;

/** Tells the user what was done. Ends when the page may close. */
type Telling = () => Promise<void>;

/**
 * The action whose task is being completed: a page that closes before the city answers leaves it to the next one. On the
 * next day it would complete another task.
 */
const begunAction = handOver('begunpointaction', 'user', ({ trigger, day }) =>
  day === today() ? { trigger: text(trigger), day } : undefined,
);
let isUnderWay = false;
/** The city was asked for this task before, as a rule by another page. */
let isSecondTry = false;

const options: CallOptions & { isHarmless: true } = {
  quiet: true,
  // No task earns beans twice.
  isHarmless: true,
  onFailure(failure) {
    // The next page would only hear the same.
    if (isRefusal(failure) || (isSecondTry && !isOffline(failure))) begunAction.forget();
    return true;
  },
};

/** Completes the point task of an action. */
function complete(trigger: string): Promise<Telling | undefined> {
  isUnderWay = true;
  return askCity(trigger).finally(() => {
    isUnderWay = false;
  });
}

async function askCity(trigger: string): Promise<Telling | undefined> {
  // A login closes its page before the list of tasks is there, and each day has its own.
  if (!hasTasksOfToday() && isLoggedIn()) await loadUndoneTasks();
  const taskId = undoneTasks.read()?.[trigger];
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
    ? tellInDialog(points, `恭喜您完成新手任务：${title}`, forget)
    : () => {
        setTimeout(forget, TOAST_LASTS);
        return toastAndLeave(`恭喜您完成每日任务: ${title},获得${points}试豆`);
      };
}

async function tellInDialog(points: number, label: string, forget: () => void): Promise<Telling> {
  const loaded = await loadTaskDialog();
  return async () => {
    if (loaded) {
      const dialog = withValues(new loaded.TaskDialogModule(), { points, label });
      dialog.showOverlay();
      await new Promise((known) => dialog.addEventListener('overlay-hide', known));
    }
    forget();
  };
}

/** Completes the point task that a successful call was the action for. */
async function completeTask(path: string): Promise<Telling | undefined> {
  const trigger = path === pointTaskDone.path ? undefined : triggerOf(path);
  if (!trigger) return undefined;
  begunAction.leave({ trigger, day: today() });
  isSecondTry = false;
  return complete(trigger);
}

/** Goes on with what another page has begun. */
async function goOn(): Promise<void> {
  const begun = begunAction.read();
  if (!begun || isUnderWay || !visit.isSeen) return;
  isSecondTry = true;
  await (await complete(begun.trigger))?.();
}
pageCalm.then(goOn);
onSeenAgain(goOn);

/**
 * Completes the point task that a successful call was the action for. A page whose calls complete tasks gives this to
 * startPage as "afterCall".
 */
export async function checkPointTask(path: string): Promise<void> {
  await (await completeTask(path))?.();
}

/** As checkPointTask, for a page that closes after its call, and the dialog with it: it waits for this first. */
export async function checkLastPointTask(path: string): Promise<void> {
  await (await within(PATIENCE, completeTask(path)))?.();
}
