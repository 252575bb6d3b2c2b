import { expect, test } from 'vitest';
import { forgetTaps } from '../../../framework/runtime/phone/secondTap';
import { shellAddresses } from '../../../framework/testing/shellAddresses';
import { stationAddress } from '../lines/BusLine';
import { pageParameters } from '../pageAddress';
import { app_Func } from './app_Func';
import { chooseHost } from './chooseHost';
import { pc_func } from './pc_func';
import { payFields } from './wechatInterface';
import { withoutLogin } from './wechatLogin';
import { wx_Func } from './wx_Func';
import { x_app_Func } from './x_app_Func';

const addresses = shellAddresses();
const phone = 'Mozilla/5.0 (Linux; Android 10) Mobile';

test.each([
  ['WeChat', wx_Func, { userAgent: `${phone} MicroMessenger/8.0`, kq_navigation: {}, platform: true }],
  ['older shell', app_Func, { userAgent: phone, kq_navigation: {}, platform: true }],
  ['shell', x_app_Func, { userAgent: phone, platform: true }],
  ['desktop', pc_func, { userAgent: 'Mozilla/5.0 (X11)', platform: false }],
])('finds the host: %s', (_name, host, { userAgent, ...globals }) => {
  expect(chooseHost({ navigator: { userAgent }, ...globals } as unknown as Window)).toBe(host);
});

test.each(['市一医院/妇保院', '在哪?/', 'A&B=C', '50%', '1+1 #3'])(
  'the shell opens the page of %s',
  (name) => {
    forgetTaps();
    x_app_Func.Goto(stationAddress({ id: '13', name, longitude: '', latitude: '' }));
    const address = addresses.at(-1)!;
    expect(address).toMatch(/^kqapp:\/\/open\/bus-app\/siteDetails\.html\?/);
    expect(pageParameters(address)).toMatchObject({ NAME: name, ID: '13' });
  },
);

test('hosts without an upload still send a report without photos', async () => {
  for (const host of [app_Func, wx_Func, pc_func, x_app_Func]) expect(await host.uploadFiles([])).toEqual([]);
  expect(await pc_func.uploadFiles([{ filePath: 'a', ossPath: 'b' }])).toBeUndefined();
});

test('a payment prepared for WeChat keeps what follows the first "="', () => {
  expect(payFields('appId=wx1&timeStamp=15&package=prepay_id=wx2&paySign=A==')).toEqual({
    timestamp: '15',
    package: 'prepay_id=wx2',
    paySign: 'A==',
  });
});

test('after a login the page keeps its own parameters', () => {
  expect(withoutLogin('http://h/Line.html?ID=7&code=c&state=s&NAME=8')).toBe(
    'http://h/Line.html?ID=7&NAME=8',
  );
  expect(withoutLogin('http://h/Line.html?code=c&state=s')).toBe('http://h/Line.html');
  expect(withoutLogin('http://h/Line.html?NAME=A?B&ID=7&code=c')).toBe('http://h/Line.html?NAME=A?B&ID=7');
});
