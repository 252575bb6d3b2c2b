import { readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { developmentSettings } from '../deployment/development.ts';
import type { PageDocument } from '../pages';
import { escapeText } from './escapeText.ts';
import { exampleAddress } from './exampleAddress.ts';

const root = resolve(import.meta.dirname, '..');

/** The module that starts a page. */
const entryOf = ({ address }: PageDocument): string => address.replace('.html', '/main.ts');

function documentText(page: PageDocument): string {
  const up = '../'.repeat(page.address.split('/').length - 1);
  const scripts = page.scripts.map((script) => `<script vite-ignore defer src="${up}${script}.js"></script>`);
  return `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1,viewport-fit=cover">
<title>${escapeText(page.title)}</title>
<style>${readFileSync(join(root, 'framework/widgets/styles/theme.css'), 'utf8')}</style>
${scripts.join('\n')}
<script type="module" src="/${entryOf(page)}"></script>
</head>
<body>${page.markup ? readFileSync(join(root, page.markup), 'utf8') : ''}</body>
</html>
`;
}

/** The way in for a developer: a link to every page. */
const listText = (pages: PageDocument[]) => {
  const links = pages.map(
    (page) =>
      `<li><a href="${escapeText(exampleAddress(page))}">${page.address}</a> ${escapeText(page.title)}`,
  );
  return `<!doctype html><meta charset="utf-8"><title>Pages</title><ul>${links.join('')}</ul>`;
};

/** Writes a document for every row of the page table, at the row's address. */
export function pageDocuments(pages: PageDocument[]): Plugin {
  const documents = new Map(pages.map((page) => [join(root, page.address), page]));
  return {
    name: 'page-documents',
    enforce: 'pre',
    config: () => ({ build: { rolldownOptions: { input: [...documents.keys()] } } }),
    resolveId: (id) => (documents.has(id) ? id : undefined),
    load(id) {
      const page = documents.get(id);
      return page && documentText(page);
    },
    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        const address = new URL(`http://localhost${request.url}`).pathname;
        const page = documents.get(join(root, address));
        if (!page && address !== '/') return next();
        response.setHeader('Content-Type', 'text/html');
        response.end(page ? await server.transformIndexHtml(address, documentText(page)) : listText(pages));
      });
    },
    // Only the development server has settings for its pages to find.
    transformIndexHtml: {
      order: 'pre',
      handler: (_html, { server }) =>
        server && [{ tag: 'script', children: `developmentSettings=${JSON.stringify(developmentSettings)}` }],
    },
  };
}
