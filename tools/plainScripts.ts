import { existsSync } from 'node:fs';
import type { Plugin } from 'vite';
import { bundlePlainScript } from './bundlePlainScript.ts';

/** Serves the scripts of the folder www as a built web root has them. */
export const plainScripts = (settings: Plugin[] = []): Plugin => ({
  name: 'plain-scripts',
  configureServer(server) {
    server.middlewares.use(async (request, response, next) => {
      const script = `www${request.url!.replace(/\.js$/, '.ts')}`;
      if (!request.url!.endsWith('.js') || !existsSync(script)) return next();
      response.setHeader('Content-Type', 'text/javascript');
      response.end((await bundlePlainScript(script, settings)).js);
    });
  },
});
