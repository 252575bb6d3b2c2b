import type { RolldownPlugin } from 'rolldown';
import { checkStyles } from './oldPhones.ts';

/** Styles without comments and indentation. */
export function compact(styles: string): string {
  const short = styles
    .replace(/\/\*.*?\*\//gs, '')
    .replace(/\s+/g, ' ')
    .replace(/ ?([{};]) ?/g, '$1');
  checkStyles(short);
  return short;
}

/** Ships the styles of views compact. */
export const compactStyles: RolldownPlugin = {
  name: 'compact-styles',
  transform: {
    filter: { id: /\.ts$/, code: 'css`' },
    handler: (code) => ({ code: code.replace(/\bcss`[^`]*`/g, compact), map: null }),
  },
};
