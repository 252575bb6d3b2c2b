import { readdirSync } from 'node:fs';
import { applyForCard, applyForVirtualCard, payApplication, reportLoss } from '../contract/applications';
import { addOrder } from '../contract/checkout';
import { reportNewsRead } from '../contract/cityNews';
import { addComments } from '../contract/comments';
import { orderTries } from '../contract/draws';
import { bookMeals } from '../contract/meals';
import { orderOlderTickets } from '../contract/olderTickets';
import { payOrder } from '../contract/orders';
import { pointTaskDone } from '../contract/points';
import { applyForRefund } from '../contract/refunds';
import { SESSION_KEY, USER_KEY } from '../framework/runtime/store/session';
import type { CityScene } from '../simulator/CityScene';
import { wang } from '../simulator/city/Residents';
import type { Scene } from '../simulator/phone/Scene';
import { type Deed, deeds } from './deeds';
import { button, expect, field, type StoryPhone, test } from './story';

// A row that comes to nothing must not keep the others waiting.
test.use({ actionTimeout: 10_000 });

/** What a page says as long as nobody knows whether it was done. */
const UNCLEAR = /暂时无法确认|暂未查到|正在确认|可能已经/;

/** A deed on its way, in a city of its own. */
class Attempt {
  readonly city = this.phone.desk.city;
  readonly paid: string[] = [];
  private earlierToasts = 0;

  constructor(
    readonly phone: StoryPhone,
    readonly deed: Deed,
  ) {
    this.city.onPaid((payText) => this.paid.push(payText));
  }

  /** Everything before the last tap. */
  async begin(scene: Partial<Scene & CityScene> = {}): Promise<void> {
    const { page, store, user = true, come, fill, button } = this.deed;
    await this.phone.restart(page, {
      loggedIn: user,
      store: store?.(this.city) ?? {},
      scene: { payment: 'paid', ...scene },
    });
    await come?.(this.phone);
    await fill?.(this.phone);
    await button(this.phone).first().waitFor();
    this.earlierToasts = (await this.toasts()).length;
  }

  private async toasts(): Promise<string[]> {
    return (await this.phone.asked('showShortBottom')).map(String);
  }

  /** Everything before the last tap, in the same phone after its app has ended. */
  async comeAgain(): Promise<void> {
    const { page, store, come, fill } = this.deed;
    await this.phone.open(page, { store: store?.(this.city), scene: { payment: 'paid' } });
    await come?.(this.phone);
    await fill?.(this.phone);
  }

  async send(): Promise<void> {
    const { button, answer } = this.deed;
    await button(this.phone).first().tap();
    if (answer) await this.phone.screen.getByText(answer, { exact: true }).last().tap();
  }

  async expectDone(): Promise<void> {
    await expect.poll(() => this.timesDone).toBeGreaterThan(0);
  }

  async expectSeen(): Promise<void> {
    await expect(this.deed.seen(this.phone).first()).toBeVisible();
  }

  /** What the page has to say: that it is done, that this is not known yet, or that it can be done (again). */
  private async word(): Promise<'done' | 'unclear' | 'offered' | undefined> {
    const { phone, deed } = this;
    const again = deed.button(phone).first();
    if (await deed.seen(phone).first().isVisible()) return 'done';
    const places = [phone.top.locator('body'), phone.screen.getByRole('dialog')];
    for (const place of places) {
      if (await place.getByText(UNCLEAR).first().isVisible()) return 'unclear';
    }
    const isOffered =
      (await again.isVisible()) && (await again.isEnabled({ timeout: 500 }).catch(() => false));
    if (isOffered) return 'offered';
    // A page that leads elsewhere says so in passing.
    return (await this.toasts()).slice(this.earlierToasts).some((text) => UNCLEAR.test(text))
      ? 'unclear'
      : undefined;
  }

  /** The page may offer it again, but must not be busy for ever. */
  async expectEnd(): Promise<void> {
    await expect.poll(() => this.word(), 'the page has come to an end').toBeDefined();
  }

  /** The user does what the page offers, until it says what has become of it. */
  async finish(isFormNew = false): Promise<void> {
    await this.expectEnd();
    if ((await this.word()) === 'offered') {
      if (isFormNew) await this.deed.fill?.(this.phone);
      await this.send();
    }
    await expect.poll(() => this.word(), 'the page says that it is done').toMatch(/done|unclear/);
  }

  async expectBooksToShowOne(): Promise<void> {
    const { what, call, isPaid, isBill } = this.deed;
    if (!isBill && !call.isRepeatable) expect(this.timesDone, `${what} in the books`).toBe(1);
    if (isPaid) await expect.poll(() => this.paid, 'payments').toHaveLength(1);
  }

  private get timesDone(): number {
    return this.city.asked(this.deed.call).filter(({ isDone }) => isDone).length;
  }
}

interface Trouble {
  what: string;
  /** Whom it can befall; everybody without this. */
  befalls?: (deed: Deed) => unknown;
  play(attempt: Attempt): Promise<void>;
}

/** It can be paid on other days and pages too, and must not be paid on two of them. */
const paysWhatIsOwed = ({ call }: Deed) => call === payApplication || call === payOrder;

/** The page has to know whether the city has it already. */
const isTakenOnce = ({ call, isBill }: Deed) => !isBill && !call.isRepeatable;
/** Most other things are no longer offered once the city has done them. */
const offeredAgain: Deed['call'][] = [applyForCard, reportLoss, bookMeals, addOrder, orderTries];
const isOfferedAgain = (deed: Deed) => isTakenOnce(deed) && (deed.isPaid || offeredAgain.includes(deed.call));

/** What came of it takes the place of a form, or opens above it. */
const forms: Deed['call'][] = [applyForCard, applyForVirtualCard, reportLoss, applyForRefund, addComments];
const isForm = ({ call }: Deed) => forms.includes(call);

const troubles: Trouble[] = [
  {
    what: 'the answer comes after 4 s',
    async play(attempt) {
      await attempt.begin({ answersWithin: undefined });
      attempt.city.change({ answersAfter: 4000 });
      await attempt.send();
      await attempt.expectDone();
      attempt.city.change({ answersAfter: 0 });
      await attempt.expectSeen();
    },
  },
  {
    what: 'the connection dies after the city has done it',
    async play(attempt) {
      await attempt.begin();
      attempt.city.lose(attempt.deed.call, { once: true });
      await attempt.send();
      await attempt.expectDone();
      await attempt.finish();
    },
  },
  {
    what: 'the city takes it two seconds after the page has looked',
    befalls: isTakenOnce,
    async play(attempt) {
      const { city, deed } = attempt;
      await attempt.begin();
      const take = city.hold(deed.call, { once: true });
      city.lose(deed.call, { once: true });
      await attempt.send();
      await expect.poll(() => city.asked(deed.call)).not.toHaveLength(0);
      await attempt.expectEnd();
      setTimeout(take, 2000);
      await attempt.finish();
      await expect.poll(() => city.asked(deed.call)[0]!.isDone).toBe(true);
    },
  },
  {
    what: 'the page is left while the city is at work, and opened again',
    befalls: isOfferedAgain,
    async play(attempt) {
      const { city, deed } = attempt;
      await attempt.begin();
      const take = city.hold(deed.call, { once: true });
      await attempt.send();
      await expect.poll(() => city.asked(deed.call)).toHaveLength(1);
      await attempt.comeAgain();
      take();
      await attempt.finish();
    },
  },
  {
    what: 'the city takes its time, and the phone loads the page anew meanwhile',
    befalls: (deed) => isOfferedAgain(deed) && !deed.isPaid && deed.store,
    async play(attempt) {
      const { phone, city, deed } = attempt;
      await attempt.begin();
      const take = city.hold(deed.call, { once: true });
      await attempt.send();
      await expect.poll(() => city.asked(deed.call)).toHaveLength(1);
      setTimeout(take, 12_000);
      await phone.reload();
      await deed.fill?.(phone);
      await attempt.send();
      await attempt.finish(true);
      await expect.poll(() => city.asked(deed.call)[0]!.isDone).toBe(true);
    },
  },
  {
    what: 'the phone never says whether it has paid',
    befalls: ({ isPaid }) => isPaid,
    async play(attempt) {
      await attempt.begin({ payment: 'unanswered', paymentsAfter: 3000 });
      await attempt.send();
      await attempt.finish();
    },
  },
  {
    what: 'the phone never answers',
    befalls: ({ isPaid, isPhoto }) => !isPaid && !isPhoto,
    async play(attempt) {
      await attempt.begin();
      const answer = attempt.city.hold(attempt.deed.call);
      await attempt.send();
      await attempt.phone.browserPage.evaluate(() => {
        window.phone!.scene.silent = true;
      });
      answer();
      await attempt.expectDone();
      await attempt.expectEnd();
    },
  },
  {
    what: 'the page is loaded anew, and other pages have taken what was left for it',
    befalls: ({ isPaid, come, store }) => isPaid || (store && !come),
    async play(attempt) {
      const { phone, deed } = attempt;
      await attempt.begin();
      await phone.browserPage.evaluate(
        (own) => {
          for (const key of Object.keys(localStorage)) if (!own.includes(key)) localStorage.removeItem(key);
        },
        [SESSION_KEY, USER_KEY],
      );
      await phone.reload();
      await deed.fill?.(phone);
      await attempt.send();
      await attempt.expectSeen();
    },
  },
  {
    what: 'the phone loads the result and the form below it anew, and the user comes back',
    befalls: isForm,
    async play(attempt) {
      const { phone } = attempt;
      await attempt.begin();
      const below = await phone.pages();
      const form = below.pop();
      await attempt.send();
      await attempt.expectSeen();
      if ((await phone.pages()).at(-1) !== form) await phone.reload(1);
      await phone.reload();
      await attempt.expectSeen();
      await phone.goBack();
      await expect.poll(() => phone.pages(), 'the form has closed').not.toContain(form);
      await phone.settled();
      if (below.length) expect(await phone.pages(), 'and nothing else').toEqual(below);
    },
  },
  {
    what: 'the session has ended, and the page is loaded anew under the login',
    befalls: ({ store, come }) => store && !come,
    async play(attempt) {
      const { phone, city, deed } = attempt;
      await attempt.begin();
      city.residents.logOut((await phone.stored(SESSION_KEY))!);
      await attempt.send();
      await field(phone, '请输入手机号码').fill((deed.user || wang).phone);
      await phone.reload(1);
      await field(phone, '请输入密码').fill('abc123');
      await button(phone, '登录').tap();
      await expect(field(phone, '请输入密码')).toHaveCount(0);
      await deed.fill?.(phone);
      await attempt.send();
      await attempt.expectSeen();
    },
  },
  {
    what: 'the page is loaded anew while the phone pays',
    befalls: ({ isPaid }) => isPaid,
    async play(attempt) {
      const { phone } = attempt;
      await attempt.begin({ payment: undefined });
      await attempt.send();
      const pay = phone.screen.getByRole('button', { name: '确认支付', exact: true });
      await pay.waitFor();
      await phone.reload();
      await pay.tap();
      await phone.browserPage.evaluate(() => {
        window.phone!.scene.payment = 'paid';
      });
      await attempt.finish(true);
    },
  },
  {
    what: 'all pages are loaded anew after the phone has paid',
    befalls: ({ isPaid }) => isPaid,
    async play(attempt) {
      const { phone } = attempt;
      await attempt.begin();
      await attempt.send();
      await attempt.expectSeen();
      const pages = await phone.pages();
      await phone.reload();
      await attempt.expectSeen();
      if (pages.length === 1) return;
      await phone.goBack();
      await phone.reload();
      await phone.settled();
      expect(await phone.pages(), 'nothing opens by itself').toHaveLength(pages.length - 1);
    },
  },
  {
    what: 'the user leaves before the phone is asked to pay, and comes again',
    befalls: paysWhatIsOwed,
    async play(attempt) {
      const { phone, city, deed } = attempt;
      await attempt.begin();
      const answer = city.hold(deed.call, { once: true });
      await attempt.send();
      await expect.poll(() => city.asked(deed.call)).toHaveLength(1);
      await phone.startAgain(deed.page, {});
      answer();
      await deed.fill?.(phone);
      await attempt.send();
      await attempt.expectSeen();
    },
  },
  {
    what: 'the user leaves while the phone pays, thinks better of another purchase, and comes again',
    befalls: paysWhatIsOwed,
    async play(attempt) {
      const { phone, deed } = attempt;
      await attempt.begin({ payment: 'unanswered', paymentsAfter: 10_000 });
      await attempt.send();
      await expect.poll(() => attempt.paid).toHaveLength(1);
      await phone.startAgain('bus-app/toPay.html', { payment: 'refused' });
      await button(phone, '确认购买').tap();
      await phone.showsToast('支付失败');
      await phone.startAgain(deed.page, { payment: 'paid' });
      await deed.fill?.(phone);
      await attempt.finish();
    },
  },
  {
    what: '"resume" comes before what the page above hands back',
    befalls: ({ isSent }) => isSent,
    async play(attempt) {
      const { phone, city, deed } = attempt;
      await attempt.begin({ resumesFirst: true });
      await phone.top.locator('has-default-addr-info-display').tap();
      await phone.top.getByRole('button', { name: '王建国' }).tap();
      await expect(phone.top.locator('has-default-addr-info-display')).toContainText('王建国（爸爸）');
      await attempt.send();
      await attempt.expectSeen();
      expect(city.asked(deed.call)[0]!.parameters).toMatchObject({ ADDR_ID: '8002' });
    },
  },
  // These two come last: the phone's clock is ahead after them.
  {
    what: 'the phone swallows the payment, and the page stays in front',
    befalls: ({ isPaid }) => isPaid,
    async play(attempt) {
      const { clock } = attempt.phone.browserPage;
      await attempt.begin({ payment: 'unseen' });
      await clock.install();
      await attempt.send();
      await expect.poll(() => attempt.paid).toHaveLength(1);
      await clock.fastForward('01:00');
      await attempt.finish();
    },
  },
  {
    what: 'the phone never says whether a photo has arrived',
    befalls: ({ addPhoto }) => addPhoto,
    async play(attempt) {
      const { phone, deed } = attempt;
      const { clock } = phone.browserPage;
      await attempt.begin();
      await clock.install();
      const arrive = await phone.hold('uploadFiles');
      await deed.addPhoto!(phone);
      await attempt.send();
      await expect.poll(() => phone.asked('uploadFiles')).toHaveLength(1);
      await clock.fastForward('01:00');
      await phone.showsToast(/上传失败/);
      await arrive();
      await attempt.finish();
    },
  },
];

for (const deed of deeds) {
  test(`${deed.what} is there once, whatever goes wrong`, async ({ phone }) => {
    test.slow();
    await phone.open('index3.html');
    for (const { what, befalls, play } of troubles) {
      if (befalls && !befalls(deed)) continue;
      await test.step(what, async () => {
        phone.desk.foundCity();
        const attempt = new Attempt(phone, deed);
        await play(attempt);
        await attempt.expectBooksToShowOne();
      });
    }
  });
}

test('nothing that users change at the city is missing here', async () => {
  const contract = await Promise.all(readdirSync('contract').map((file) => import(`../contract/${file}`)));
  const calls = contract.flatMap<Deed['call']>(Object.values);
  const isDeed = ({ path, changes, isOncePerTap }: Deed['call']) => path && changes && !isOncePerTap;
  // Pages make the first two by themselves, documents that operators wrote the third.
  const played = [pointTaskDone, reportNewsRead, orderOlderTickets, ...deeds.map(({ call }) => call)];
  const missing = calls.filter((call) => isDeed(call) && !played.includes(call));
  expect(missing, 'calls without a row in deeds.ts').toEqual([]);
});
