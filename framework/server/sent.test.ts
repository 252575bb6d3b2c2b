import { expect, test } from 'vitest';
import { text } from './sent';

test.each([
  [null, ''],
  ['null', ''],
  [' \u3000\n', ''],
  [0, '0'],
  [' 12路 ', ' 12路 '],
])('what a server sends as %j reads "%s"', (sent, read) => expect(text(sent)).toBe(read));
