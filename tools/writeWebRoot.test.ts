import { existsSync, mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { writeWebRoot } from './writeWebRoot';

const newFolder = () => mkdtempSync(join(tmpdir(), 'web-root-'));

test('a build replaces what an earlier one has written, and nothing else', () => {
  const folder = newFolder();
  writeWebRoot(
    folder,
    new Map([
      ['city-app/home.html', 'old'],
      ['city-app/gone.html', 'old'],
    ]),
  );
  writeFileSync(join(folder, 'bridge.js'), "the operator's own");
  writeWebRoot(folder, new Map([['city-app/home.html', 'new']]));
  expect(readFileSync(join(folder, 'city-app/home.html'), 'utf8')).toBe('new');
  expect(existsSync(join(folder, 'city-app/gone.html'))).toBe(false);
  expect(existsSync(join(folder, 'bridge.js'))).toBe(true);
});

test('a folder with files of somebody else stays as it is', () => {
  const folder = newFolder();
  writeFileSync(join(folder, 'letters.txt'), 'mine');
  expect(() => writeWebRoot(folder, new Map([['index.html', '']]))).toThrow(folder);
  expect(existsSync(join(folder, 'index.html'))).toBe(false);
});

test('a first build that dies half-way does not keep the next one out', () => {
  const folder = newFolder();
  const broken = new Map<string, string>([
    ['city', ''],
    ['city/home.html', ''],
  ]);
  expect(() => writeWebRoot(folder, broken)).toThrow();
  writeWebRoot(folder, new Map([['index.html', 'whole']]));
  expect(existsSync(join(folder, 'city'))).toBe(false);
  expect(readFileSync(join(folder, 'index.html'), 'utf8')).toBe('whole');
});
