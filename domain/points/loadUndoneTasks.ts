import { pointTaskList } from '../../contract/points';
import { post, unheard } from '../../framework/server/post';
import { buildUndoneTaskMap } from './undoneTasks';

/** Asks for the tasks in silence: nobody waits for them. */
export async function loadUndoneTasks(): Promise<void> {
  const body = await post(pointTaskList, {}, unheard);
  if (body) buildUndoneTaskMap(body.LIST);
}
