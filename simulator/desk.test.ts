import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Desk, startDesk } from './desk';

const webRoot = mkdtempSync(join(tmpdir(), 'desk-'));
let desk: Desk;

beforeAll(async () => {
  writeFileSync(join(webRoot, 'here.html'), 'here');
  desk = await startDesk({ webRoot });
});
afterAll(async () => {
  await desk.close();
  rmSync(webRoot, { recursive: true });
});

/** Asks for a path as it stands: a browser would tidy it up first. */
const ask = (path: string) =>
  new Promise<[status: number, text: string]>((resolve, reject) => {
    request(desk.url, { path }, async (reply) => resolve([reply.statusCode!, await text(reply)]))
      .on('error', reject)
      .end();
  });

test.each([
  ['/here.html', 200, 'here'],
  ['/../../../../../../etc/passwd', 404, 'Not here'],
  ['/..%2f..%2f..%2f..%2f..%2fetc%2fpasswd', 404, 'Not here'],
  ['/phone/..%2f..%2fpackage.json', 404, 'Not here'],
  ['//', 404, 'Not here'],
  ['*', 500, 'Invalid URL'],
  ['/%', 500, 'malformed'],
  ['/zdk/static/%3Cscript%3E', 200, '/zdk/static/&lt;script>'],
])('%s gives %i', async (path, status, content) => {
  expect(await ask(path)).toEqual([status, expect.stringContaining(content)]);
});
