import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** Where a build goes that names no folder. Nobody keeps files there. */
export const OWN_FOLDER = 'dist';

/** Lists what a build has written. By it the next one knows what it may delete. */
const LIST = '.web-root';

function earlierFiles(folder: string): string[] {
  const list = join(folder, LIST);
  if (existsSync(list)) return readFileSync(list, 'utf8').split('\n');
  const others = existsSync(folder) ? readdirSync(folder).filter((name) => name !== '.git') : [];
  if (others.length && folder !== OWN_FOLDER) {
    throw new Error(
      `${folder} has files that no build has written. Name an empty folder, or none that is there.`,
    );
  }
  return [];
}

/** Writes files by their addresses below a folder, and takes away what only an earlier build had. */
export function writeWebRoot(folder: string, files: ReadonlyMap<string, string | Buffer>): void {
  const earlier = earlierFiles(folder);
  const write = (address: string, content: string | Buffer) => {
    const file = join(folder, address);
    mkdirSync(dirname(file), { recursive: true });
    // Who reads the folder meanwhile gets the old file or the new one.
    writeFileSync(`${file}.new`, content);
    renameSync(`${file}.new`, file);
  };
  // First, so that a build that dies half-way is known by what it leaves.
  write(LIST, [...new Set([...earlier, ...files.keys()])].join('\n'));
  for (const [address, content] of files) write(address, content);
  write(LIST, [...files.keys()].join('\n'));
  for (const address of earlier) if (!files.has(address)) rmSync(join(folder, address), { force: true });
}
