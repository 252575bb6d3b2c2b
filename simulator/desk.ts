import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { buffer, text } from 'node:stream/consumers';
import { pages } from '../pages';
import { bundled } from './bundles';
import { CityServer } from './city/CityServer';
import { drawPicture } from './city/picture';
import type { DeskEvent } from './DeskEvent';
import { reply, replyFile } from './reply';

export interface DeskOptions {
  /** A free one when it is 0. */
  port?: number;
  /** The folder of the built pages. */
  webRoot?: string;
  /** Runs before a page document is served. */
  beforePage?(): Promise<void>;
}

/** A running desk: the simulated phone, its city and the built pages on one origin. */
export interface Desk {
  url: string;
  city: CityServer;
  close(): Promise<void>;
}

type Handler = (request: IncomingMessage, response: ServerResponse, address: URL) => unknown;

export async function startDesk(options: DeskOptions = {}): Promise<Desk> {
  const { port = 0, webRoot = process.env.OUT_DIR || 'dist', beforePage } = options;
  const listeners = new Set<ServerResponse>();
  const tell = (event: DeskEvent) => {
    for (const listener of listeners) listener.write(`data: ${JSON.stringify(event)}\n\n`);
  };
  const city = new CityServer(tell);
  const photos = new Map<string, Buffer>();
  let offline = false;

  /** A network address: gone while the network is lost. */
  const online =
    (handler: Handler): Handler =>
    (request, response, address) =>
      offline ? request.socket.destroy() : handler(request, response, address);

  const script =
    (file: string): Handler =>
    async (request, response) =>
      reply(request, response, await bundled(file), '.js');

  const askCity: Handler = async (request, response, address) => {
    const result = await city.receive({
      method: request.method!,
      path: address.pathname.replace('/city-api', ''),
      query: address.searchParams,
      headers: request.headers,
      body: await text(request),
    });
    if (result === 'nothing') request.socket.destroy();
    else if ('text' in result) reply(request, response, result.text, '.json');
    else reply(request, response, '', '.txt', result.status);
  };

  const sendEvents: Handler = (_request, response) => {
    response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' });
    response.write('\n');
    listeners.add(response);
    response.on('close', () => listeners.delete(response));
  };

  const setScene: Handler = async (request, response) => {
    const scene = JSON.parse(await text(request));
    offline = scene.offline ?? offline;
    if (scene.minutesAhead !== undefined) city.moveClock(scene.minutesAhead);
    reply(request, response, '{}', '.json');
  };

  const listPages: Handler = (request, response) => {
    const list = pages.map(({ address, title }) => ({ address, title }));
    reply(request, response, JSON.stringify(list), '.json');
  };

  const cityPicture: Handler = (request, response, { pathname }) =>
    reply(request, response, drawPicture(pathname), '.svg');

  const photo: Handler = async (request, response, { pathname }) => {
    if (request.method === 'POST') photos.set(pathname, await buffer(request));
    const found = photos.get(pathname);
    reply(request, response, found ?? '', '.jpg', found ? 200 : 404);
  };

  const staticWebPage: Handler = (request, response, { pathname }) => {
    const page = `<!doctype html><meta name="viewport" content="width=device-width"><title>说明</title><p>${pathname}</p>`;
    reply(request, response, page, '.html');
  };

  const files =
    (folder: string, index = ''): Handler =>
    (request, response, { pathname }) =>
      replyFile(request, response, folder, pathname.split('/').slice(2).join('/') || index);

  const sendPage: Handler = async (request, response, { pathname }) => {
    if (pathname.endsWith('.html')) await beforePage?.();
    await replyFile(request, response, webRoot, pathname);
  };

  /** The first row whose address begins the request's answers it. */
  const routes: [string, Handler][] = [
    ['/city-api/', online(askCity)],
    ['/city-pictures/', online(cityPicture)],
    ['/zdk/static/', online(staticWebPage)],
    ['/desk/photos/', online(photo)],
    ['/bridge.js', script('simulator/phone/bridge/bridge.ts')],
    ['/phone/phone.js', script('simulator/phone/main.ts')],
    ['/phone/', files('simulator/phone', 'phone.html')],
    ['/gallery/gallery.js', script('simulator/gallery/main.ts')],
    ['/gallery/theme.css', files('framework/widgets')],
    ['/gallery/', files('simulator/gallery', 'gallery.html')],
    ['/desk/events', sendEvents],
    ['/desk/scene', setScene],
    ['/desk/pages', listPages],
    ['/', sendPage],
  ];

  const server = createServer(async (request, response) => {
    const address = new URL(request.url!, 'http://desk');
    const [, handler] = routes.find(([begin]) => address.pathname.startsWith(begin))!;
    try {
      await handler(request, response, address);
    } catch (error) {
      reply(request, response, String(error), '.txt', 500);
    }
  });
  await new Promise<void>((done, fail) => {
    server.once('error', fail).listen(port, '127.0.0.1', done);
  });

  city.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return {
    url: city.url,
    city,
    close: () =>
      new Promise((done) => {
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}
