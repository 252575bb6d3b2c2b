import { readFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import type { RolldownPlugin } from 'rolldown';
import { compact } from './compactStyles.ts';

const STYLES = /\.css\?inline$/;

/** Gives a module the text of a style sheet. */
export const inlineStyles: RolldownPlugin = {
  name: 'inline-styles',
  resolveId: {
    filter: { id: STYLES },
    handler: (id, importer) => resolve(dirname(importer!), id),
  },
  load: {
    filter: { id: STYLES },
    handler: (id) => ({
      code: `export default ${JSON.stringify(compact(readFileSync(id.replace('?inline', ''), 'utf8')))}`,
      moduleType: 'js',
    }),
  },
};
