import { pointTaskDone } from '../../contract/points';
import { pageCalm } from '../../framework/page/pageCalm';
import { taskconfigGlobal } from '../../framework/runtime/globals';
import { onSeenAgain, visit } from '../../framework/runtime/visit';
import { within } from '../../framework/runtime/within';
import { normalizeApiPath } from '../../framework/server/normalizeApiPath';
import { begunAction } from './begunAction';
import type { Telling } from './completeTask';
import { today } from './today';

/** As loadLater, but in silence: where it does not come, the next page completes the task. */
const load = () => import('./completeTask').catch(() => undefined);

const bare = (path: string) => path.trim().replace(/^\//, '');

/** The action that a call of this path stands for. */
function triggerOf(path: string): string | undefined {
  const called = bare(normalizeApiPath(path));
  return Object.entries(taskconfigGlobal() ?? {})
    .find(([known]) => bare(known) === called)?.[1]
    .trim();
}

/** A page that closes after its call waits so long for the task that the call completes. */
const PATIENCE = 1500;

let isUnderWay = false;

async function complete(trigger: string, isAgain: boolean): Promise<Telling | undefined> {
  isUnderWay = true;
  try {
    return await (await load())?.completeTask(trigger, isAgain);
  } finally {
    isUnderWay = false;
  }
}

/** Completes the point task that a successful call was the action for. */
async function begin(path: string): Promise<Telling | undefined> {
  const trigger = path === pointTaskDone.path ? undefined : triggerOf(path);
  if (!trigger) return undefined;
  begunAction.leave({ trigger, day: today() });
  return complete(trigger, false);
}

/** Goes on with what another page has begun. */
async function goOn(): Promise<void> {
  const begun = begunAction.read();
  if (begun && !isUnderWay && visit.isSeen) await (await complete(begun.trigger, true))?.();
}
pageCalm.then(load).then(goOn);
onSeenAgain(goOn);

/**
 * Completes the point task that a successful call was the action for. A page whose calls complete tasks gives this to
 * startPage as "afterCall".
 */
export async function checkPointTask(path: string): Promise<void> {
  await (await begin(path))?.();
}

/** As checkPointTask, for a page that closes after its call, and the dialog with it: it waits for this first. */
export async function checkLastPointTask(path: string): Promise<void> {
  await (await within(PATIENCE, begin(path)))?.();
}
