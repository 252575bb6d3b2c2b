import { defineGlobals } from '../defineGlobals';

const pagesThatNeedLogin = [
  'bus-app/toPay.html',
  'city-app/notice.html',
  'buscard-app/cardinfo.html',
  'city-app/mypoint.html',
  'city-app/membercenter.html',
];

defineGlobals({ loginconfig: pagesThatNeedLogin.map((page) => `${page};`).join('') });
