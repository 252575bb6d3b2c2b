import type { RolldownPlugin } from 'rolldown';
import { checkStyles } from './oldPhones.ts';

/** Styles without comments and indentation. */
export function compact(styles: string): string {
  const short = styles
    .replace(/\/\*.*?\*\//gs, '')
    .replace(/\s+/g, ' ')
    .replace(/ ?([{};]) ?/g, '$1')
    .replace(/([:,]) /g, '$1')
    .replace(/;}/g, '}');
  checkStyles(short);
  return short;
}

/** Ships the styles of views compact, and their markup without indentation. */
export const compactStyles: RolldownPlugin = {
  name: 'compact-styles',
  transform: {
    filter: { id: /\.ts$/ },
    handler: (code) => ({ code: code.replace(/\n +/g, '\n').replace(/\bcss`[^`]*`/g, compact), map: null }),
  },
};
