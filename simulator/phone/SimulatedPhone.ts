import { deployment } from '../../deployment/current';
import { type CityScene, calmScene } from '../CityScene';
import type { DeskEvent } from '../DeskEvent';
import { gate } from '../gate';
import { withLongNames } from '../longNames';
import { homeTabs, TabBar } from './homeTabs';
import { PageStack } from './PageStack';
import { type PageHost, PhonePage } from './PhonePage';
import type { PhoneScreen } from './PhoneScreen';
import { picturesInSight } from './picturesInSight';
import { MessageDialog } from './questions/MessageDialog';
import type { Question } from './questions/Question';
import { readQrCode } from './readQrCode';
import { firstScene, type Scene } from './Scene';
import { readShellAddress } from './shellAddress';

const NOT_THERE_YET = '该功能还在建设中';

/** Something that a page asked of the phone. */
export interface Asked {
  /** The native service, such as "UiPlugin"; "address" for a "kqapp://" address. */
  service: string;
  /** The native action, or the address itself. */
  action: string;
  values: unknown[];
}

/** The actions of a native service for one page; none when there is no such service. */
type ActionsOf = (
  service: string,
  phone: SimulatedPhone,
  page: PhonePage,
) => Record<string, (...values: never[]) => unknown>;

declare global {
  interface Window {
    phone?: SimulatedPhone;
  }
}

/** The phone on the desk, as window.phone: what stands with it, what was asked of it, what happens to it. */
export class SimulatedPhone implements PageHost {
  /** Change it at any time. */
  scene: Scene;
  /** How things stand with the city, as it told last. */
  city: Readonly<CityScene> = calmScene;
  /** Everything that pages asked, the newest last. */
  readonly asked: Asked[] = [];
  /** The shell's key-value cache. */
  readonly cache = new Map<string, string>();

  /** Settles when the page that was asked for last is there. */
  arrived = Promise.resolve();

  private readonly stack: PageStack;
  private readonly homePages = new Map<number, Promise<PhonePage>>();
  private openTab = 1;
  /** How often the app was closed. */
  private ends = 0;
  /** What the city has sent; it waits for the network. */
  private readonly messages: DeskEvent[] = [];
  private readonly heldActions = new Map<string, Promise<void>>();

  constructor(
    readonly screen: PhoneScreen,
    private readonly actionsOf: ActionsOf,
    scene: Partial<Scene>,
  ) {
    this.scene = { ...firstScene(), ...scene };
    this.stack = new PageStack(screen);
    screen.addEventListener('launch', () => this.goHome(1));
  }

  /** The addresses of the pages on the stack, the one in front last. */
  get pages(): string[] {
    return this.stack.pages.map((page) => page.address);
  }

  /** Those on the stack and the home pages that are put away. */
  private get allPages(): PhonePage[] {
    return [...this.screen.querySelectorAll('phone-page')];
  }

  /** Starts anew with one page; without an address with the home. */
  async start(page?: string): Promise<void> {
    this.screen.cancelQuestions();
    if (page) this.stack.show([await this.load(page, 'page')]);
    else await this.goHome(1);
  }

  /** Closes the app. */
  quit(): void {
    this.ends++;
    this.stack.show([]);
    for (const page of this.allPages) page.remove();
    this.homePages.clear();
  }

  /** Loads the page in front, or one below it, anew, as phones do that needed its memory while an app lay over it. */
  reload(below = 0): void {
    this.stack.pages.at(-1 - below)?.reload();
  }

  /** Sends a push message to the pages that listen for its id; where none does, the user gets it. */
  push(messageId: string, content: string): void {
    const listeners = this.allPages.filter((page) => page.pushCallbacks.has(messageId));
    for (const page of listeners) page.callGlobal(page.pushCallbacks.get(messageId)!, content);
    if (!listeners.length) this.screen.notify({ title: deployment.cityappname, text: content });
  }

  /** Hears what happened in the city. */
  receive(event: DeskEvent): void {
    if (event.type === 'scene') this.city = event.scene;
    else this.messages.push(event);
    if (!this.city.online) return;
    for (const message of this.messages.splice(0)) {
      if (message.type === 'sms') this.screen.notify({ title: '短信', text: message.text });
      if (message.type === 'push') this.push(message.messageId, message.content);
    }
  }

  /** Holds the code on the screen before a bus reader. Gives what the reader shows. */
  async scanCode(): Promise<string> {
    const asked = this.asked.filter(({ action }) => action === 'encodeQRCode');
    const texts = new Set(asked.map(({ values }) => String(values[0])).reverse());
    // Those with addresses of their own are no codes.
    const drawn = picturesInSight(this.stack.top?.document).filter(({ src }) => src.startsWith('data:'));
    const code = drawn.map((picture) => readQrCode(picture, texts)).find(Boolean);
    const answer = await fetch('/desk/reader', { method: 'POST', body: code ?? '' });
    return answer.text();
  }

  /** Asks the user. */
  readonly ask = async <Answer>(question: Question<Answer>): Promise<Answer> => {
    const page = question.coversPage ? this.stack.top : undefined;
    page?.fire('pause');
    try {
      return await this.screen.ask(question);
    } finally {
      if (page === this.stack.top) page?.fire('resume');
    }
  };

  /** Settles when the shell can be called. */
  ready(): Promise<void> {
    const { readyAfter } = this.scene;
    return new Promise((resolve) => {
      if (readyAfter !== 'never') setTimeout(resolve, readyAfter);
    });
  }

  /** Keeps what the phone does on an action, such as "scanQRCode" or "open", back until the returned function is called. */
  hold(action: string): () => void {
    const { opened, open } = gate();
    this.heldActions.set(action, opened);
    return open;
  }

  /** Does what a plugin of a page's document asks. Rejects with the plugin's failure. */
  async call(view: Window, service: string, action: string, values: unknown[]): Promise<unknown> {
    this.note({ service, action, values });
    await this.heldActions.get(action);
    if (this.scene.silent) return new Promise(() => {});
    const page = this.allPages.find((each) => each.shows(view));
    const act = page && this.actionsOf(service, this, page)[action];
    if (!act) throw `${service}.${action}: no such action`;
    const answer = await act(...(values as never[]));
    return this.city.longNames && typeof answer === 'string' ? withLongNames(answer) : answer;
  }

  async follow(page: PhonePage, address: string): Promise<void> {
    if (!page.isConnected) return;
    this.note({ service: 'address', action: address, values: [] });
    const request = readShellAddress(address);
    if (request?.verb === 'open') await this.open(request.page, 'page');
    else if (request?.verb === 'pop') await this.open(request.page, 'modal');
    else if (request?.verb === 'goback') await this.goBack(request);
    else if (request?.verb === 'home') await this.goHome(request.tab);
    else await this.leaveApp(address);
  }

  /** Closes the page in front, or all above the one that is named. Below the last page lies the home. */
  async goBack({ text, page, opens }: { text?: string; page?: string; opens?: boolean } = {}): Promise<void> {
    const { pages } = this.stack;
    const named = pages.findLastIndex(({ address }) => new URL(address).pathname === `/${page}`);
    const left = pages.slice(0, named >= 0 ? named + 1 : -1);
    if (named < 0 && page && opens) this.stack.show([...left, await this.load(page, 'page')]);
    else if (left.length) this.stack.show(left, text);
    else await this.goHome();
  }

  async goHome(tab = this.openTab): Promise<void> {
    this.openTab = homeTabs[tab - 1] ? tab : 1;
    const page = this.homePages.get(this.openTab) ?? this.homePage(this.openTab);
    this.homePages.set(this.openTab, page);
    this.stack.show([await page]);
  }

  private async homePage(tab: number): Promise<PhonePage> {
    const page = await this.load(homeTabs[tab - 1]!.page, 'home');
    const bar = new TabBar();
    bar.selected = tab;
    bar.addEventListener('select', (event) => this.chooseTab((event as CustomEvent<number>).detail));
    page.append(bar);
    return page;
  }

  private async chooseTab(tab: number): Promise<void> {
    if (await isThere(addressOf(homeTabs[tab - 1]!.page))) await this.goHome(tab);
    else this.screen.toast(NOT_THERE_YET);
  }

  /** Opens a page on top of the others, or says that there is none yet. */
  private open(page: string, kind: 'page' | 'modal'): Promise<void> {
    const address = addressOf(page);
    const { ends } = this;
    const isHeld = this.heldActions.get('open');
    this.arrived = Promise.all([isThere(address), isHeld]).then(([isKnown]) => {
      // What an earlier run has asked for must not lie over the pages of this one.
      if (ends !== this.ends) return;
      if (isKnown) this.stack.push(new PhonePage(address, this, kind));
      else this.screen.toast(NOT_THERE_YET);
    });
    return this.arrived;
  }

  private async load(page: string, kind: 'page' | 'home'): Promise<PhonePage> {
    const address = addressOf(page);
    return new PhonePage((await isThere(address)) ? address : addressOf('404.html'), this, kind);
  }

  private async leaveApp(address: string): Promise<void> {
    const [, number] = /^tel:(.*)$/.exec(address) ?? [];
    const dialog = new MessageDialog(number ? '拨打电话' : '打开其他应用', number ?? address, '好');
    // It asks nothing: a tester who opens another page meanwhile takes it away.
    await this.ask(dialog).catch(() => {});
  }

  private note(asked: Asked): void {
    this.asked.push(asked);
    dispatchEvent(new CustomEvent('asked', { detail: asked }));
  }
}

/** A page's address, as the shell is given it, in full. */
const addressOf = (page: string) => new URL(page, `${location.origin}/`).href;

/** Whether the web root has a page; other hosts are taken at their word. */
async function isThere(address: string): Promise<boolean> {
  if (!address.startsWith(location.origin)) return true;
  const answer = await fetch(address, { method: 'HEAD' }).catch(() => undefined);
  return answer?.status !== 404;
}
