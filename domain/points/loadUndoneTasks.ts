import { pointTaskList } from '../../contract/points';
import { post } from '../../framework/server/post';
import { buildUndoneTaskMap } from './undoneTasks';

/** Asks for the tasks in silence: nobody waits for them. */
export async function loadUndoneTasks(): Promise<void> {
  const body = await post(pointTaskList, {}, { onFailure: () => true });
  if (body) buildUndoneTaskMap(body.LIST);
}
