import { apiCall, changeCall, type ListBody, type NoParameters, type PageParameters } from './ApiCall';

/** Novices' tasks are done once, the others anew each day. */
export const TaskType = {
  once: 1,
  daily: 2,
} as const;
export type TaskType = (typeof TaskType)[keyof typeof TaskType];

export interface PointTask {
  TASK_ID: string;
  TASK_TYPE: TaskType;
  TITLE: string;
  /** Said in brackets after the title. */
  NOTE?: string;
  ICON: string;
  /** Module token or web address of the place where the task is done. */
  GOTO_URL?: string;
  /** 1 done, 0 not yet. */
  IS_DONE: number;
  POINTS: number;
  /** Ids of the actions that complete the task; without them the task's own id stands for its action. */
  TRIGGER_LIST?: string[];
}

export interface PointTaskGroup {
  TASK_TYPE: TaskType;
  TOTAL_POINTS: number;
  DONE_POINTS: number;
  TASK_ITEM: PointTask[];
}

export const pointTaskList = apiCall<NoParameters, { LIST: PointTaskGroup[] }>('points/task/list');

export interface PointTaskDone {
  /** 1 when this call has completed the task. */
  DONE_STATE: number;
  POINTS: number;
  TASK_TYPE: TaskType;
  TITLE: string;
}

export const pointTaskDone = changeCall<{ TASK_ID: string }, PointTaskDone>('points/task/done');

export const pointBalance = apiCall<NoParameters, { USABLE_POINTS: number }>('points/deatil');

/** Beans that were earned or spent. */
export interface PointRecord {
  /** 1 for earned beans. */
  INCOME_TYPE: number;
  /** Below zero when they were spent. */
  CHANGE_POINTS: number;
  TITLE: string;
  /** "2018-03-09 14:05:00". */
  CREATE_TIME: string;
  /** What was earned in the whole month of the record. */
  MONTH_POINTS: number;
}

/** Which movements of beans are asked for. */
export const AskedPoints = {
  all: 0,
  earned: 1,
  spent: 2,
} as const;
export type AskedPoints = (typeof AskedPoints)[keyof typeof AskedPoints];

/** The newest first. */
export const pointRecordList = apiCall<PageParameters & { TYPE: AskedPoints }, ListBody<PointRecord>>(
  'points/record/list',
);
