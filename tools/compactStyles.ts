import type { Plugin } from 'vite';

const compact = (styles: string) =>
  styles
    .replace(/\/\*.*?\*\//gs, '')
    .replace(/\s+/g, ' ')
    .replace(/ ?([{};]) ?/g, '$1');

/** Ships the styles of views without comments and indentation. */
export const compactStyles = (): Plugin => ({
  name: 'compact-styles',
  enforce: 'pre',
  apply: 'build',
  transform: {
    filter: { id: /\.ts$/, code: 'css`' },
    handler: (code) => ({ code: code.replace(/\bcss`[^`]*`/g, compact), map: null }),
  },
});
