import { type PointTask, type PointTaskGroup as SentGroup, TaskType } from '../../contract/points';
import { isYes, list, type Sent, text, whole } from '../../framework/server/sent';

export interface Task {
  title: string;
  /** Said in brackets after the title; empty for none. */
  note: string;
  picture: string;
  /** Where the task is done: a module token or a web address; empty when nothing leads there. */
  link: string;
  isNovice: boolean;
  isDone: boolean;
  points: number;
}

/** Tasks that are done once, or those of each day. */
export interface PointTaskGroup {
  isNovice: boolean;
  total: number;
  earned: number;
  tasks: Task[];
}

const readTask = (task: Sent<PointTask>): Task => ({
  title: text(task.TITLE),
  note: text(task.NOTE),
  picture: text(task.ICON),
  link: text(task.GOTO_URL),
  isNovice: whole(task.TASK_TYPE) === TaskType.once,
  isDone: isYes(task.IS_DONE),
  points: whole(task.POINTS, 0),
});

export const readTaskGroup = (group: Sent<SentGroup>): PointTaskGroup => ({
  isNovice: whole(group.TASK_TYPE) === TaskType.once,
  total: whole(group.TOTAL_POINTS, 0),
  earned: whole(group.DONE_POINTS, 0),
  tasks: list(group.TASK_ITEM).map(readTask),
});
