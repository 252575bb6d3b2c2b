import {
  type PointTask,
  type PointTaskGroup,
  pointBalance,
  pointRecordList,
  pointTaskDone,
  pointTaskList,
  TaskType,
} from '../../contract/points';
import { answerUser, type CityPart, type CityUser, Refusal } from './answer';
import type { BeanLedger } from './BeanLedger';
import { listBody } from './pageOf';
import { picture } from './picture';
import { dayText, timeText } from './times';

type Task = Omit<PointTask, 'ICON' | 'IS_DONE'>;

const setPassword: Task = {
  TASK_ID: 'T2',
  TASK_TYPE: TaskType.once,
  TITLE: '设置登录密码',
  POINTS: 10,
  GOTO_URL: 'module=city-app&page=setloginpwd',
  TRIGGER_LIST: ['44959712'],
};

const tasks: Task[] = [
  {
    TASK_ID: 'T1',
    TASK_TYPE: TaskType.once,
    TITLE: '绑定公交卡',
    POINTS: 20,
    GOTO_URL: 'module=buscard-app&page=binding',
    TRIGGER_LIST: ['34581237'],
  },
  setPassword,
  {
    TASK_ID: '10004',
    TASK_TYPE: TaskType.once,
    TITLE: '上传头像',
    POINTS: 10,
    GOTO_URL: 'module=city-app&page=personalinfo',
  },
  {
    TASK_ID: '10003',
    TASK_TYPE: TaskType.once,
    TITLE: '完善个人资料',
    NOTE: '昵称、性别或生日',
    POINTS: 10,
    GOTO_URL: 'module=city-app&page=personalinfo',
  },
  {
    TASK_ID: 'T5',
    TASK_TYPE: TaskType.daily,
    TITLE: '使用乘车码',
    POINTS: 5,
    TRIGGER_LIST: ['59945514', '06047819'],
  },
  {
    TASK_ID: '10001',
    TASK_TYPE: TaskType.daily,
    TITLE: '申请每日试用',
    POINTS: 5,
    GOTO_URL: 'module=trial-app&page=dailytrial',
  },
  {
    TASK_ID: 'T7',
    TASK_TYPE: TaskType.daily,
    TITLE: '参加试手气',
    POINTS: 5,
    GOTO_URL: 'module=trial-app&page=trylucklist',
    TRIGGER_LIST: ['20365040'],
  },
];

const monthText = (time: Date) => dayText(time).slice(0, 7);

/** What a user has earned, by month. */
function earnedByMonth({ movements }: BeanLedger): Map<string, number> {
  const earned = new Map<string, number>();
  for (const { time, amount } of movements) {
    const month = monthText(time);
    earned.set(month, (earned.get(month) ?? 0) + Math.max(0, amount));
  }
  return earned;
}

const pointsOf = (list: Task[]) => list.reduce((sum, task) => sum + task.POINTS, 0);

/** The beans of users, and the tasks that they earn some with: some are done once, the others anew each day. */
export const points: CityPart = (city) => {
  const hasEarned = ({ beans }: CityUser, { TASK_ID, TASK_TYPE }: Task) =>
    beans.movements.some(
      ({ taskId, time }) =>
        taskId === TASK_ID && (TASK_TYPE === TaskType.once || dayText(time) === dayText(city.now())),
    );

  const group = (user: CityUser, type: TaskType): PointTaskGroup => {
    const all = tasks.filter((task) => task.TASK_TYPE === type);
    const hasNothingToSet = user.password && !user.hasSetPassword;
    const isDone = (task: Task) => hasEarned(user, task) || (task === setPassword && hasNothingToSet);
    return {
      TASK_TYPE: type,
      TOTAL_POINTS: pointsOf(all),
      DONE_POINTS: pointsOf(all.filter((task) => hasEarned(user, task))),
      TASK_ITEM: all.map((task) => ({
        ...task,
        ICON: picture(city, task.TITLE.slice(0, 1), 80, 80),
        IS_DONE: isDone(task) ? 1 : 0,
      })),
    };
  };

  return [
    answerUser(pointTaskList, (_, user) => ({
      LIST: [group(user, TaskType.once), group(user, TaskType.daily)],
    })),
    answerUser(pointTaskDone, ({ TASK_ID }, user) => {
      const task = tasks.find((one) => one.TASK_ID === TASK_ID);
      if (!task) throw new Refusal('PTS100001', '任务不存在');
      const { POINTS, TASK_TYPE, TITLE } = task;
      const isNew = !hasEarned(user, task);
      if (isNew) user.beans.move({ title: TITLE, time: city.now(), amount: POINTS, taskId: TASK_ID });
      return { DONE_STATE: isNew ? 1 : 0, POINTS, TASK_TYPE, TITLE };
    }),

    answerUser(pointBalance, (_, { beans }) => ({ USABLE_POINTS: beans.balance })),
    answerUser(pointRecordList, ({ TYPE, ...asked }, { beans }) => {
      const earned = earnedByMonth(beans);
      const records = beans.movements
        .filter(({ amount }) => [true, amount > 0, amount < 0][TYPE])
        .sort((one, other) => other.time.getTime() - one.time.getTime())
        .map(({ title, time, amount }) => ({
          INCOME_TYPE: amount > 0 ? 1 : 2,
          CHANGE_POINTS: amount,
          TITLE: title,
          CREATE_TIME: timeText(time),
          MONTH_POINTS: earned.get(monthText(time))!,
        }));
      return listBody(records, asked);
    }),
  ];
};
