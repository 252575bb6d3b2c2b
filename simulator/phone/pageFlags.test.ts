/*
 * Pins down how the "_" flags of a page address are read: the defaults of a plain page, those of a
 * modal one, and a full set as it arrives in encoded form.
 */
import { expect, test } from 'vitest';
import { pageFlags } from './pageFlags';

/**
 * The URL constructor needs an absolute address, but pageFlags looks at the query alone.
 */
const flags = (query: string, modal = false) =>
  pageFlags(new URL(`http://desk/city-app/a.html${query}`), modal);

test('a page without flags has a title bar with a back button and no refresh', () => {
  expect(flags('')).toMatchObject({ title: '', titleBar: true, backButton: true, refresh: false });
});

test('a modal page has the title bar only when it asks', () => {
  expect(flags('', true).titleBar).toBe(false);
  expect(flags('?_tv=true', true).titleBar).toBe(true);
});

test('flags are read as the open router writes them', () => {
  // Covers both spellings of a colour, without "#" and with an encoded one, and a "+" that has to
  // come out as a space in the title.
  const query =
    '?id=1&_t=%E6%88%91%E7%9A%84+%E5%8D%A1&_tv=false&_rv=true&_bc=28ACFF&_tc=%23fff&_bbv=false&_rm=share.png';
  expect(flags(query)).toMatchObject({
    title: '我的 卡',
    titleBar: false,
    refresh: true,
    backButton: false,
    barColour: '#28ACFF',
    titleColour: '#fff',
    menuIcon: 'share.png',
  });
});
