import type { Plugin } from 'vite';
import { developmentSettings } from '../deployment/development.ts';
import { pages } from '../pages.ts';
import { documentText, entryOf } from './documentText.ts';
import { escapeText } from './escapeText.ts';
import { exampleAddress } from './exampleAddress.ts';

/** The way in for a developer: a link to every page. */
const listText = () => {
  const links = pages.map(
    (page) =>
      `<li><a href="${escapeText(exampleAddress(page))}">${page.address}</a> ${escapeText(page.title)}`,
  );
  return `<!doctype html><meta charset="utf-8"><title>Pages</title><ul>${links.join('')}</ul>`;
};

/** Serves the documents of all pages with their modules, and the settings that only developers' pages find. */
export const pageDocuments: Plugin = {
  name: 'page-documents',
  configureServer(server) {
    server.middlewares.use(async (request, response, next) => {
      const { pathname } = new URL(request.url!, 'http://localhost');
      const page = pages.find(({ address }) => pathname === `/${address}`);
      if (!page && pathname !== '/') return next();
      response.setHeader('Content-Type', 'text/html');
      if (!page) return response.end(listText());
      const start = `<script>developmentSettings=${JSON.stringify(developmentSettings)}</script>
<script type="module" src="/${entryOf(page)}"></script>`;
      response.end(await server.transformIndexHtml(pathname, documentText(page, start)));
    });
  },
};
