import { readFileSync } from 'node:fs';
import type { PageDocument } from '../pages';
import { compact } from './compactStyles.ts';
import { escapeText } from './escapeText.ts';

/** The module that starts a page. */
export const entryOf = ({ address }: PageDocument): string => address.replace('.html', '/main.ts');

/** The document of a page: its configuration scripts, then what starts it. */
export function documentText(page: PageDocument, start: string): string {
  const up = '../'.repeat(page.address.split('/').length - 1);
  const scripts = page.scripts.map((script) => `<script defer src="${up}${script}.js"></script>`);
  const text = `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1,viewport-fit=cover">
<title>${escapeText(page.title)}</title>
<style>${readFileSync('framework/widgets/styles/theme.css', 'utf8')}</style>
${scripts.join('\n')}
${start}
</head>
<body>${page.markup ? readFileSync(page.markup, 'utf8') : ''}</body>
</html>
`;
  return text.replace(/<style>.*?<\/style>/gs, compact);
}
