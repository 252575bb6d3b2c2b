/** Goods that are drawn, issue after issue. Tries come in tens. */
export interface DrawPlan {
  /** Beginning of the name of the goods. */
  goods: string;
  /** How many tries make an issue, and what one costs. */
  tries: number;
  beans: number;
  /** How many issues are over, and how many tries the running one has. */
  past: number;
  tried: number;
  /** After how many minutes somebody else joins. */
  minutes: number;
  /** After its past nothing follows. */
  isOver?: true;
}

/** The first ends soon; who takes all tries of the third wins for sure. */
export const drawPlans: DrawPlan[] = [
  { goods: '双肩包', tries: 100, beans: 5, past: 12, tried: 90, minutes: 240 },
  { goods: '晴雨伞', tries: 60, beans: 3, past: 3, tried: 40, minutes: 45 },
  { goods: '保温杯', tries: 10, beans: 20, past: 4, tried: 0, minutes: 600 },
  { goods: '拼图', tries: 60, beans: 1, past: 2, tried: 20, minutes: 30 },
  { goods: '土蜂蜜', tries: 50, beans: 1, past: 2, tried: 10, minutes: 60 },
  { goods: '靠枕', tries: 50, beans: 1, past: 1, tried: 30, minutes: 90 },
  { goods: '头灯', tries: 70, beans: 1, past: 3, tried: 60, minutes: 120 },
  { goods: '线路图丝巾', tries: 70, beans: 1, past: 0, tried: 10, minutes: 75 },
  { goods: '骑行手套', tries: 40, beans: 1, past: 1, tried: 20, minutes: 100 },
  { goods: '山核桃', tries: 30, beans: 1, past: 2, tried: 10, minutes: 50 },
  { goods: 'T恤', tries: 80, beans: 1, past: 1, tried: 50, minutes: 80 },
  { goods: '围裙', tries: 40, beans: 1, past: 0, tried: 0, minutes: 110 },
  { goods: '台灯', tries: 20, beans: 1, past: 1, tried: 0, minutes: 20_000, isOver: true },
];

/** Other people, who take part again and again, with so many tries at a time. */
export const others = [
  '林晓',
  '赵志强',
  '孙悦',
  '乘客3107',
  '周敏',
  '何静',
  '早起的公交迷',
  '乘客5217',
  '刘芳',
  '李建国',
];
export const triesOfOthers = [1, 2, 5, 2];
