/*
 * Sends HTTP answers with a fitting content type, gzipped where that helps and the browser takes
 * it. `replyFile` finds and reads a file, then leaves the sending to `reply`, also for a 404.
 */
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { gzipSync } from 'node:zlib';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain',
  '.woff2': 'font/woff2',
  '.xml': 'text/xml',
};
/**
 * JPEG, PNG and fonts are compressed already, so they go out without gzip and without a charset.
 * SVG is text and gets both.
 */
const isPacked = (type: string) => /^image\/(jpeg|png)|^font/.test(type);

/** Answers a browser; `kind` is the file ending that tells the content's type. */
export function reply(
  request: IncomingMessage,
  response: ServerResponse,
  content: string | Buffer,
  kind: string,
  status = 200,
): void {
  const type = types[kind] ?? 'application/octet-stream';
  const gzip = !isPacked(type) && /\bgzip\b/.test(String(request.headers['accept-encoding']));
  response.writeHead(status, {
    'Content-Type': isPacked(type) ? type : `${type};charset=utf-8`,
    'Cache-Control': 'no-cache',
    ...(gzip && { 'Content-Encoding': 'gzip' }),
  });
  response.end(gzip ? gzipSync(content) : content);
}

/** Answers with a file of the folder; no path leads out of it. */
export async function replyFile(
  request: IncomingMessage,
  response: ServerResponse,
  folder: string,
  path: string,
): Promise<void> {
  // Decoding comes before `join`, so an encoded ".." is resolved too before the next line compares
  // folders.
  const file = join(resolve(folder), decodeURIComponent(path));
  // The separator matters: without it "/srv/app2/x" would pass as inside "/srv/app". A failed read
  // counts as not found.
  const content = file.startsWith(resolve(folder) + sep) && (await readFile(file).catch(() => undefined));
  if (content) reply(request, response, content, extname(file));
  else reply(request, response, `Not here: ${path}\n`, '.txt', 404);
}
