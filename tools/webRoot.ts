import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { rolldown } from 'rolldown';
import type { Plugin } from 'vite';
import { developmentSettings } from '../deployment/development.ts';
import type { PageDocument } from '../pages';
import { escapeText } from './escapeText.ts';

const root = resolve(import.meta.dirname, '..');

function documentText(page: PageDocument): string {
  const up = '../'.repeat(page.address.split('/').length - 1);
  const scripts = page.scripts.map((script) => `<script vite-ignore defer src="${up}${script}.js"></script>`);
  return `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1,viewport-fit=cover">
<title>${escapeText(page.title)}</title>
<style>${readFileSync(join(root, 'framework/widgets/theme.css'), 'utf8')}</style>
${scripts.join('\n')}
<script type="module" src="/${page.entry}"></script>
</head>
<body>${page.markup ? readFileSync(join(root, page.markup), 'utf8') : ''}</body>
</html>
`;
}

/** The way in for a developer: a link to every page. */
const listText = (pages: PageDocument[]) => {
  const links = pages.map(({ address, title, example }) => {
    const target = escapeText(example ? `${address}?${example}` : address);
    return `<li><a href="${target}">${address}</a> ${escapeText(title)}`;
  });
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

/**
 * Ships the folder www: its scripts bundled one by one, because documents load them as plain scripts before
 * their modules, and every other file as it is.
 */
export function plainFiles(folder: string, resolvePlugins: Plugin[]): Plugin {
  return {
    name: 'plain-files',
    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        const script = join(root, folder, request.url!.replace(/\.js$/, '.ts'));
        if (!request.url!.endsWith('.js') || !existsSync(script)) return next();
        response.setHeader('Content-Type', 'text/javascript');
        response.end(await bundlePlainScript(script, resolvePlugins));
      });
    },
    async generateBundle() {
      const files = readdirSync(join(root, folder), { recursive: true, withFileTypes: true })
        .filter((file) => file.isFile() && !file.name.endsWith('.test.ts'))
        .map((file) => join(file.parentPath, file.name));
      await Promise.all(
        files.map(async (file) => {
          const fileName = relative(join(root, folder), file);
          if (!file.endsWith('.ts')) {
            this.emitFile({ type: 'asset', fileName, source: readFileSync(file) });
          } else if (!readFileSync(file, 'utf8').match(/^export /m)) {
            const source = await bundlePlainScript(file, resolvePlugins);
            this.emitFile({ type: 'asset', fileName: fileName.replace(/\.ts$/, '.js'), source });
          }
        }),
      );
    },
  };
}

/** A module and all that it imports as the text of one plain script. */
export async function bundlePlainScript(file: string, plugins: Plugin[] = []): Promise<string> {
  const define = { 'import.meta.env.DEV': 'false' };
  const bundle = await rolldown({ input: file, plugins, tsconfig: true, transform: { define } });
  const { output } = await bundle.generate({ format: 'iife', minify: true });
  await bundle.close();
  return output[0].code;
}

/** Puts the operator's settings in the place of the simulated city's. */
export function deploymentSettings(file: string | undefined): Plugin {
  return {
    name: 'deployment-settings',
    enforce: 'pre',
    resolveId: (id) => (file && id.endsWith('deployment/current') ? resolve(file) : undefined),
  };
}
