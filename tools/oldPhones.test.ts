import { expect, test } from 'vitest';
import { compact } from './compactStyles';
import { checkScript } from './oldPhones';

test.each([
  '.a { translate: 10px; }',
  '.a { overflow: clip; }',
  '.a { overflow-x: clip; }',
  '@container (width > 300px) { .a { color: red; } }',
  '.a { .b { color: red; } }',
  '.a { color: red; &:hover { color: blue; } }',
  '.a { color: red; @media print { color: blue; } }',
  '.a:has(.b) { color: red; }',
  '.a { justify-content: end; }',
  '.a { height: 100dvh; }',
  '.a { color: oklch(60% 0.2 30); }',
  '@media (width >= 400px) { .a { color: red; } }',
])('styles of old phones have no %s', (styles) => {
  expect(() => compact(styles)).toThrow('Old phones');
});

test.each([
  '.a { color: red; } @media print { .a { color: blue; } .b { color: red; } }',
  '@supports (container-type: size) { @container (width > 300px) { .a { color: red; } } } .b { top: 0; }',
  '@keyframes turn { from { opacity: 0; } to { opacity: 1; } }',
  '.a:is(.b, :has(.c)) { transform: translate(0); /* { { */ }',
  // biome-ignore lint/suspicious/noTemplateCurlyInString: as it stands in a view.
  '.a { width: ${width}px; height: 0; }',
])('styles of old phones may have %s', (styles) => {
  expect(compact(styles)).toBeTruthy();
});

test.each([
  '/(?<=a)b/',
  'a.at(-1)',
  'b.showPopover()',
  'window.structuredClone(a)',
  'requestIdleCallback(a)',
  'Object.hasOwn(a,b)',
  'a.inert=!0',
])('scripts of old phones have no %s', (script) => {
  expect(() => checkScript(script)).toThrow('Old phones');
});
