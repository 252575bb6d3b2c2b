import { beforeEach, expect, test } from 'vitest';
import { shellAddresses } from '../../testing/shellAddresses';
import { forgetTaps } from '../phone/secondTap';
import { goBack, goHome, openPage } from './routers';

const addresses = shellAddresses();
beforeEach(forgetTaps);
const last = () => addresses.at(-1);

test('an address says how the shell shows the page; what the page says itself wins', () => {
  openPage('buscard-app/cardinfo.html');
  expect(last()).toBe(
    'kqapp://open/buscard-app/cardinfo.html?_tv=true&_rv=false&_abs=true&_bbv=true&_im=true',
  );
  openPage('shop-app/sku.html?_rv=false&_tv=false', { _t: '商品' });
  expect(last()).toBe('kqapp://open/shop-app/sku.html?_rv=false&_tv=false&_abs=true&_bbv=true&_im=true');
  window.SHARE = 'share';
  openPage('a.html', { _t: 'a b', _rm: 'SHARE' });
  expect(last()).toContain('?_t=a+b&_tv=true');
  expect(last()).toContain('&_rm=share.png');
});

test('goes back and home', () => {
  goBack();
  expect(last()).toBe('kqapp://goback');
  goBack('backtorefresh=1');
  expect(last()).toBe('kqapp://goback/backtorefresh=1?_in=false&_op=true&_bbv=true');
  goHome(1);
  expect(last()).toBe('kqapp://home?select=1');
});

test('the second of two quick taps on an address opens nothing', () => {
  addresses.length = 0;
  openPage('a.html');
  openPage('a.html');
  expect(addresses).toHaveLength(1);
  forgetTaps();
  openPage('a.html');
  expect(addresses).toHaveLength(2);
});
