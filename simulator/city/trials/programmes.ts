import { PayMode } from '../../../contract/payTypes';

/** What can be tried on a day. */
export interface TrialPlan {
  /** Beginning of the name of the goods. */
  goods: string;
  /** The hours when it opens and closes. */
  hours: [number, number];
  payMode: PayMode;
  /** Beans or fen. */
  price: number;
  pieces: number;
  /** How many minutes others take to get them all. */
  minutes: number;
}

/** Days take turns. On the first one, some trials are open at noon, one is sold out, one is over, others wait. */
export const programmes: [TrialPlan[], TrialPlan[]] = [
  [
    { goods: '保温杯', hours: [12, 14], payMode: PayMode.beans, price: 30, pieces: 20, minutes: 240 },
    { goods: '晴雨伞', hours: [10, 18], payMode: PayMode.yuan, price: 9_90, pieces: 15, minutes: 900 },
    { goods: '绿萝', hours: [11, 20], payMode: PayMode.beans, price: 5, pieces: 30, minutes: 20 },
    { goods: '山核桃', hours: [15, 17], payMode: PayMode.yuan, price: 0, pieces: 25, minutes: 90 },
    { goods: '双肩包', hours: [20, 22], payMode: PayMode.beans, price: 99, pieces: 5, minutes: 3 },
    { goods: '明信片', hours: [8, 10], payMode: PayMode.beans, price: 2, pieces: 20, minutes: 150 },
  ],
  [
    { goods: '靠枕', hours: [12, 14], payMode: PayMode.beans, price: 25, pieces: 20, minutes: 200 },
    { goods: '土蜂蜜', hours: [10, 18], payMode: PayMode.yuan, price: 6_60, pieces: 15, minutes: 700 },
    { goods: '拼图', hours: [11, 20], payMode: PayMode.beans, price: 20, pieces: 10, minutes: 45 },
    { goods: '香菇', hours: [15, 17], payMode: PayMode.yuan, price: 1_00, pieces: 25, minutes: 60 },
    { goods: '头灯', hours: [20, 22], payMode: PayMode.beans, price: 50, pieces: 5, minutes: 5 },
    { goods: '竹筷', hours: [8, 10], payMode: PayMode.beans, price: 3, pieces: 25, minutes: 150 },
  ],
];
