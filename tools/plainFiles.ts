import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { bundlePlainScript } from './bundlePlainScript.ts';

const root = resolve(import.meta.dirname, '..');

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
