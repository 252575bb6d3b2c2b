import type { RolldownPlugin } from 'rolldown';

/** Styles without comments and indentation. */
export const compact = (styles: string): string =>
  styles
    .replace(/\/\*.*?\*\//gs, '')
    .replace(/\s+/g, ' ')
    .replace(/ ?([{};]) ?/g, '$1');

/** Ships the styles of views compact. */
export const compactStyles: RolldownPlugin = {
  name: 'compact-styles',
  transform: {
    filter: { id: /\.ts$/, code: 'css`' },
    handler: (code) => ({ code: code.replace(/\bcss`[^`]*`/g, compact), map: null }),
  },
};
