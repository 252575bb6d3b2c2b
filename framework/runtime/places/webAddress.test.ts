import { expect, test } from 'vitest';
import { webAddress } from './webAddress';

test.each([
  ['https://a.example/news?id=1', 'https://a.example/news?id=1'],
  [' HTTP://A.example', 'http://a.example/'],
  ['javascript:alert("https://a.example")', ''],
  ['httpx://a.example', ''],
  ['https://', ''],
  ['module=city-app&page=my', ''],
  ['images/1.png', ''],
  ['', ''],
])('%s names the web address "%s"', (text, address) => expect(webAddress(text)).toBe(address));

test('a page names addresses beside it, and none of the phone', () => {
  expect(webAddress('1.png', 'https://a.example/goods/2.html')).toBe('https://a.example/goods/1.png');
  expect(webAddress('1.png', 'file:///goods/2.html')).toBe('');
});
