import { pages } from '../pages';
import type { CityScene } from '../simulator/CityScene';
import type { CityServer } from '../simulator/city/CityServer';
import type { Scene } from '../simulator/phone/Scene';
import { exampleAddress } from '../tools/exampleAddress';
import { expect, type StoryPhone, test } from './story';

interface Trouble {
  what: string;
  city?: (city: CityServer) => void;
  scene?: Partial<Scene & CityScene>;
}

const yes = (rest: string) => ({ text: `{"RSPCD":"000000","RSPMSG":"succeed"${rest}}` });

const troubles: Trouble[] = [
  { what: 'the shell is never ready', scene: { readyAfter: 'never' } },
  { what: 'the phone never answers', scene: { silent: true } },
  { what: 'the network is gone', scene: { online: false } },
  { what: 'the city answers 500', city: (city) => city.fail('*', { status: 500 }) },
  { what: 'the city answers nothing', city: (city) => city.fail('*', { text: '' }) },
  { what: 'the city answers markup', city: (city) => city.fail('*', { text: '<html>busy</html>' }) },
  { what: 'the session is dead', city: (city) => city.refuse('*', '400004', '登录已失效') },
  { what: 'every call is forbidden', city: (city) => city.fail('*', { status: 403 }) },
  { what: "the phone's clock is wrong", city: (city) => city.refuse('*', '400001', '请核对手机时间') },
  { what: 'replies have no body', city: (city) => city.fail('*', yes('')) },
  { what: 'lists are empty', city: (city) => city.fail('*', yes(',"BODY":{"COUNT":0,"LIST":[]}')) },
  { what: 'the store holds rubbish', scene: { stored: '{"LIST":[null,{"ID":' } },
  { what: 'the store holds "null"', scene: { stored: 'null' } },
];

/** Something to read or to fill in is in sight, and nothing lies above the page but one login. */
async function expectToStand(phone: StoryPhone, address: string, when: string): Promise<void> {
  const { browserPage, top, errors } = phone;
  const sight = top.getByText(/\S/).or(top.locator('input')).filter({ visible: true }).first();
  await expect(sight, when).toBeVisible();
  // What goes wrong a moment later must not take the page away either.
  await browserPage.waitForTimeout(500);
  await expect(sight, when).toBeVisible();
  const [first, ...above] = await phone.pages();
  expect(first, when).toContain(address);
  expect(
    above.filter((each) => !each.includes('city-app/login.html')),
    when,
  ).toEqual([]);
  expect(above.length, when).toBeLessThanOrEqual(1);
  expect(errors, when).toEqual([]);
}

for (const page of pages) {
  test(`${page.address} stands whatever goes wrong`, async ({ phone, city }) => {
    test.slow();
    await phone.open('index3.html');
    for (const { what, city: arrange, scene } of troubles) {
      city.forgetScenes();
      arrange?.(city);
      await phone.restart(exampleAddress(page), { loggedIn: true, scene });
      await expectToStand(phone, page.address, `when ${what}`);
    }
  });
}
