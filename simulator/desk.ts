import { readdirSync, readFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { buffer, text } from 'node:stream/consumers';
import { pages } from '../pages';
import { escapeText } from '../tools/escapeText';
import { exampleAddress } from '../tools/exampleAddress';
import { bundled } from './bundles';
import type { CityScene } from './CityScene';
import { CityServer } from './city/CityServer';
import { drawPicture } from './city/picture';
import type { DeskEvent } from './DeskEvent';
import { reply, replyFile } from './reply';
import { staticPage } from './staticPages';

interface DeskOptions {
  /** A free one when it is 0. */
  port?: number;
  /** The folder of the built pages. */
  webRoot?: string;
  /** Runs before a page document is served. */
  beforePage?(): Promise<void>;
}

type Handler = (request: IncomingMessage, response: ServerResponse, address: URL) => unknown;

/** The simulated phone, its city and the built pages on one origin. */
export class Desk {
  url = '';
  city!: CityServer;

  private readonly listeners = new Set<ServerResponse>();
  private readonly photos = new Map<string, Buffer>();
  private readonly server: Server;

  constructor(private readonly options: DeskOptions) {
    this.foundCity();
    this.server = createServer((request, response) => this.answer(request, response));
  }

  async open(): Promise<void> {
    await new Promise<void>((done, fail) => {
      this.server.once('error', fail).listen(this.options.port ?? 0, '127.0.0.1', done);
    });
    this.url = `http://127.0.0.1:${(this.server.address() as AddressInfo).port}`;
    this.city.url = this.url;
  }

  /** A new city takes the place of the old one, with nothing in its books yet. */
  foundCity(): void {
    this.city = new CityServer((event) => this.tell(event));
    this.city.url = this.url;
  }

  close(): Promise<void> {
    return new Promise((done) => {
      this.server.close(() => done());
      this.server.closeAllConnections();
    });
  }

  private async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    try {
      const address = new URL(this.url + request.url);
      const [, handler] = this.routes.find(([begin]) => address.pathname.startsWith(begin))!;
      await handler(request, response, address);
    } catch (error) {
      reply(request, response, String(error), '.txt', 500);
    }
  }

  /** Whether phones have a network. */
  get isOnline(): boolean {
    return this.city.scene.online;
  }

  set isOnline(online: boolean) {
    this.city.change({ online });
  }

  private tell(event: DeskEvent): void {
    for (const listener of this.listeners) listener.write(`data: ${JSON.stringify(event)}\n\n`);
  }

  private readonly askCity: Handler = async (request, response, address) => {
    const result = await this.city.receive({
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

  private readonly photo: Handler = async (request, response, { pathname }) => {
    if (request.method === 'POST') this.photos.set(pathname, await buffer(request));
    const found = this.photos.get(pathname);
    reply(request, response, found ?? '', '.jpg', found ? 200 : 404);
  };

  private readonly sendDocument: Handler = (request, response, { pathname }) => {
    const found = this.city.documents.get(pathname);
    reply(request, response, found ?? '', '.html', found === undefined ? 404 : 200);
  };

  private readonly sendEvents: Handler = (_request, response) => {
    response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' });
    this.listeners.add(response);
    response.on('close', () => this.listeners.delete(response));
    // Nothing changes, but the new listener hears how things stand.
    this.city.change({});
  };

  private readonly changeScene: Handler = async (request, response) => {
    this.city.change(JSON.parse(await text(request)) as Partial<CityScene>);
    reply(request, response, '', '.txt');
  };

  private readonly readCode: Handler = async (request, response) =>
    reply(request, response, this.city.readCode(await text(request)), '.txt');

  private readonly paid: Handler = async (request, response) => {
    this.city.paid(await text(request));
    reply(request, response, '', '.txt');
  };

  private get webRoot(): string {
    return this.options.webRoot ?? (process.env.OUT_DIR || 'dist');
  }

  private readonly listPages: Handler = (request, response) => {
    const addresses = readdirSync(this.webRoot, { recursive: true, encoding: 'utf8' });
    const list = addresses
      .filter((address) => address.endsWith('.html'))
      .sort()
      .map((address) => {
        const [, title = ''] =
          /<title>(.*)<\/title>/.exec(readFileSync(join(this.webRoot, address), 'utf8')) ?? [];
        const page = pages.find((each) => each.address === address);
        return { address: page ? exampleAddress(page) : address, title };
      });
    reply(request, response, JSON.stringify(list), '.json');
  };

  private readonly sendPage: Handler = async (request, response, { pathname }) => {
    if (pathname === '/') return response.writeHead(302, { Location: '/phone/' }).end();
    if (pathname.endsWith('.html')) await this.options.beforePage?.();
    await replyFile(request, response, this.webRoot, pathname);
  };

  /** What the network brings: gone while it is lost. */
  private readonly network =
    (handler: Handler): Handler =>
    (request, response, address) =>
      this.isOnline ? handler(request, response, address) : request.socket.destroy();

  /** The first row whose address begins the request's answers it. */
  private readonly routes: [string, Handler][] = [
    ['/city-api/', this.network(this.askCity)],
    ['/city-documents/', this.network(this.sendDocument)],
    ['/city-pictures/', this.network(sendPicture)],
    ['/zdk/static/', this.network(sendStaticPage)],
    ['/qrv/static/', this.network(sendTicketPicture)],
    ['/desk/photos/', this.network(this.photo)],
    ['/desk/events', this.sendEvents],
    ['/desk/scene', this.changeScene],
    ['/desk/reader', this.readCode],
    ['/desk/paid', this.paid],
    ['/desk/pages', this.listPages],
    ['/bridge.js', script('simulator/phone/bridge/bridge.ts')],
    ['/phone/phone.js', script('simulator/phone/main.ts')],
    ['/phone/', files('simulator/phone', 'phone.html')],
    ['/gallery/main.', script('simulator/gallery/main.ts')],
    ['/gallery/theme.css', files('framework/widgets/styles')],
    ['/gallery/', files('simulator/gallery', 'gallery.html')],
    ['/', this.sendPage],
  ];
}

export async function startDesk(options: DeskOptions = {}): Promise<Desk> {
  const desk = new Desk(options);
  await desk.open();
  return desk;
}

function script(file: string): Handler {
  return async (request, response, { pathname }) => {
    const text = (await bundled(file))[pathname.slice(pathname.indexOf('.') + 1)];
    reply(request, response, text ?? '', '.js', text ? 200 : 404);
  };
}

function files(folder: string, index = ''): Handler {
  return (request, response, { pathname }) =>
    replyFile(request, response, folder, pathname.split('/').slice(2).join('/') || index);
}

const sendPicture: Handler = async (request, response, { pathname }) =>
  reply(request, response, await drawPicture(pathname), '.svg');

/** The operator's picture of tickets for the bus. */
const sendTicketPicture: Handler = async (request, response) =>
  reply(request, response, await drawPicture('/city-pictures/690x306/BusFront/电子票.svg'), '.svg');

/** The host of the static description pages has a page at every address. */
const sendStaticPage: Handler = (request, response, address) => {
  const [title, text] = staticPage(address).map(escapeText);
  const page = `<!doctype html>
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>body { margin: 20px; font-family: sans-serif; color: #333; overflow-wrap: anywhere }</style>
<h1>${title}</h1>
${text}`;
  reply(request, response, page, '.html');
};
