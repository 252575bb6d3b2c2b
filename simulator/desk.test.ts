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
  desk.city.publish('goods/1.html', '<p>宝贝</p>');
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
  ['/city-documents/goods/1.html', 200, '<p>宝贝</p>'],
  ['/city-documents/goods/2.html', 404, ''],
  ['/city-pictures/90x90/Umbrella/%E4%BC%9E.svg', 200, '<path'],
  ['/zdk/static/%3Cscript%3E', 200, '/zdk/static/&lt;script>'],
])('%s gives %i', async (path, status, content) => {
  expect(await ask(path)).toEqual([status, expect.stringContaining(content)]);
});
