import { test as base, expect, type FrameLocator, type Locator, type Page } from '@playwright/test';
import { type CityScene, calmScene } from '../simulator/CityScene';
import type { CityServer } from '../simulator/city/CityServer';
import { wang } from '../simulator/city/Residents';
import { type Desk, startDesk } from '../simulator/desk';
import { firstScene, type Scene, userAgent } from '../simulator/phone/Scene';
import type { Asked } from '../simulator/phone/SimulatedPhone';
import { logIn } from './logIn';
import { watchPages } from './watchPages';

export { expect };

interface Start {
  /** What earlier pages have left in the web view's store. */
  store?: Record<string, string>;
  /** As the resident "wang", or as another one. */
  loggedIn?: boolean | { phone: string };
  /** How things stand with the phone and the city. */
  scene?: Partial<Scene & CityScene>;
}

/** The phone of one story, with a city of its own. */
export class StoryPhone {
  /** Errors that pages threw. A story fails when some are left; one that expects them takes them out. */
  readonly errors: string[] = [];
  /** Waits until the page in front has all that it asks for, and has drawn it. */
  readonly settled: () => Promise<void>;
  /** How many toasts the story has dealt with. */
  private readToasts = 0;

  constructor(
    /** The browser page with the whole phone. */
    readonly browserPage: Page,
    readonly desk: Desk,
  ) {
    browserPage.on('pageerror', (error) => this.errors.push(String(error.stack ?? error)));
    this.settled = watchPages(this);
  }

  /** The page in front. */
  get top(): FrameLocator {
    return this.browserPage.frameLocator('phone-page:not([inert]) iframe');
  }

  /** The phone around the pages: title bar, questions, messages. */
  get screen(): Locator {
    return this.browserPage.locator('phone-screen');
  }

  get toast(): Locator {
    return this.screen.locator('.toast');
  }

  /**
   * Starts the phone with one page, such as "city-app/notice.html". One that draws its own title bar needs "?_tv=false":
   * a tap that comes while the phone's bar goes is lost.
   */
  async open(address: string, start: Start = {}): Promise<void> {
    // Any document of the desk gives access to the store that its pages share.
    await this.browserPage.goto(`${this.desk.url}/phone/phone.css`);
    const scene = await this.arrange(start);
    const query = new URLSearchParams({ page: address, scene: JSON.stringify(scene) });
    await this.browserPage.goto(`${this.desk.url}/phone/?${query}`);
    this.readToasts = 0;
  }

  /** As `open`, but much quicker: the phone that is open forgets everything and starts again. */
  async restart(address: string, start: Start = {}): Promise<void> {
    // Until then it may still be on its way to the page that it was opened with.
    await this.screen.locator('phone-page').first().waitFor({ state: 'attached' });
    await this.browserPage.evaluate(() => {
      window.phone!.quit();
      window.phone!.cache.clear();
      localStorage.clear();
    });
    const scene = { ...firstScene(), ...(await this.arrange(start)) };
    await this.browserPage.evaluate(
      ([page, state]) => {
        window.phone!.scene = state;
        return window.phone!.start(page);
      },
      [address, scene] as const,
    );
  }

  /** Ends the app, and opens it with one page. The store is still there. */
  async startAgain(address: string, scene: Partial<Scene>): Promise<void> {
    await this.browserPage.evaluate(
      ([page, change]) => {
        window.phone!.quit();
        Object.assign(window.phone!.scene, change);
        return window.phone!.start(page);
      },
      [address, scene] as const,
    );
  }

  /** Fills the store and sets the city's scene. Gives the phone's. */
  private async arrange({ store = {}, loggedIn = false, scene = {} }: Start): Promise<Partial<Scene>> {
    const { online, longNames, answersAfter, paymentsAfter, minutesAhead, ...ofPhone } = {
      ...calmScene,
      minutesAhead: this.desk.city.scene.minutesAhead,
      ...scene,
    };
    this.desk.city.change({ online, longNames, answersAfter, paymentsAfter, minutesAhead });
    await this.browserPage.evaluate(
      (entries) => {
        for (const [key, value] of entries) localStorage.setItem(key, value);
      },
      Object.entries({
        ...(loggedIn && logIn(this.desk.city, loggedIn === true ? wang : loggedIn)),
        ...store,
      }),
    );
    // A busy machine is no slow city.
    return { answersWithin: answersAfter ? undefined : 60_000, ...ofPhone };
  }

  /** Opens a page in a desktop browser, with no phone around it. */
  async openInBrowser(address: string): Promise<void> {
    await this.browserPage.addInitScript(
      'Object.defineProperty(window, "platform", { get: () => false, set() {} })',
    );
    await this.browserPage.goto(`${this.desk.url}/${address}`);
  }

  /** Lets the page in front go to an address, such as "kqapp://open/city-app/notice.html". */
  async go(address: string): Promise<void> {
    await this.top.locator('body').evaluate((_, to) => location.assign(to), address);
  }

  /** Loads the page in front, or one below it, anew, as phones do that needed its memory while an app lay over it. */
  async reload(below = 0): Promise<void> {
    const isAnew = this.browserPage.waitForEvent('framenavigated');
    await this.browserPage.evaluate(async (count) => {
      // Until then another page lies at this place.
      await window.phone!.arrived;
      window.phone!.reload(count);
    }, below);
    await isAnew;
  }

  /** Presses the phone's own back button, which asks no page. A page that is being opened is there by then. */
  async goBack(): Promise<void> {
    await this.browserPage.evaluate(async () => {
      await window.phone!.arrived;
      window.phone!.goBack();
    });
  }

  /**
   * Waits for a short text of a page among those after the last one that was waited for. On the screen it may be gone
   * before a busy machine looks.
   */
  async showsToast(text: string | RegExp): Promise<void> {
    let texts: string[] = [];
    const isMeant = (shown: string) => (typeof text === 'string' ? shown === text : text.test(shown));
    await expect(async () => {
      texts = (await this.asked('showShortBottom')).map(([shown]) => String(shown));
      const place = texts.findIndex((shown, index) => index >= this.readToasts && isMeant(shown));
      expect(place, `${text} is among the toasts ${texts.slice(this.readToasts)}`).toBeGreaterThan(-1);
      this.readToasts = place + 1;
    }).toPass();
  }

  /** Pulls the page in front down and lets it go. */
  async pullDown(): Promise<void> {
    const { mouse } = this.browserPage;
    const { x, y } = (await this.top.locator('body').boundingBox())!;
    await mouse.move(x + 200, y + 20);
    await mouse.down();
    await mouse.move(x + 200, y + 220, { steps: 5 });
    await mouse.up();
  }

  /** Lets time go by in the city. The phone has heard of it by then. */
  async passTime(minutes: number): Promise<void> {
    const { city } = this.desk;
    const minutesAhead = city.scene.minutesAhead + minutes;
    city.change({ minutesAhead });
    await this.browserPage.waitForFunction(
      (ahead) => window.phone!.city.minutesAhead === ahead,
      minutesAhead,
    );
  }

  /** Sends a push message. */
  async push(messageId: string, text: string): Promise<void> {
    await this.browserPage.evaluate(([id, content]) => window.phone!.push(id, content), [
      messageId,
      text,
    ] as const);
  }

  /** Holds the code on the screen before a bus reader. Gives what the reader shows. */
  scanCode(): Promise<string> {
    return this.browserPage.evaluate(() => window.phone!.scanCode());
  }

  /** Lets the phone wait with an action, such as "scanQRCode", until the story calls the function that it gets. */
  async hold(action: string): Promise<() => Promise<void>> {
    const release = await this.browserPage.evaluateHandle((name) => window.phone!.hold(name), action);
    return () => release.evaluate((call) => call());
  }

  /** The addresses of the open pages, the one in front last. */
  pages(): Promise<string[]> {
    return this.browserPage.evaluate(() => window.phone!.pages);
  }

  /** The value that pages have stored under a key. */
  stored(key: string): Promise<string | null> {
    return this.browserPage.evaluate((name) => localStorage.getItem(name), key);
  }

  /** What pages asked of the phone: the values of every request of an action, the oldest first. */
  async asked(action: string): Promise<unknown[][]> {
    const all = await this.browserPage.evaluate(() => window.phone!.asked as Asked[]);
    return all.filter((asked) => asked.action === action).map(({ values }) => values);
  }

  /** The shell addresses that pages went to, such as "kqapp://goback". */
  async addresses(): Promise<string[]> {
    const all = await this.browserPage.evaluate(() => window.phone!.asked as Asked[]);
    return all.filter(({ service }) => service === 'address').map(({ action }) => decodeURI(action));
  }

  /** The shell address that a page went to last. */
  async lastAddress(): Promise<string | undefined> {
    return (await this.addresses()).at(-1);
  }
}

export const test = base.extend<{ phone: StoryPhone; city: CityServer }>({
  phone: async ({ page }, use) => {
    const desk = await startDesk();
    const phone = new StoryPhone(page, desk);
    await use(phone);
    await desk.close();
    expect(phone.errors, 'errors that pages threw').toEqual([]);
  },
  city: ({ phone }, use) => use(phone.desk.city),
});

// What users see and touch on the page in front.

export const button = (phone: StoryPhone, name: string | RegExp) =>
  phone.top.getByRole('button', { name, exact: true });
export const field = (phone: StoryPhone, name: string) => phone.top.getByRole('textbox', { name });
export const tab = (phone: StoryPhone, name: string) => phone.top.getByRole('tab', { name });
export const choose = (phone: StoryPhone, name: string | RegExp) =>
  phone.top.getByRole('radio', { name }).tap();

/** For stories in WeChat's browser: `test.use(wechat)`. */
export const wechat = { userAgent: userAgent('wechat') };
