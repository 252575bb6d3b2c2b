import * as storeKeys from '../domain/bus/storeKeys';
import { pages } from '../pages';
import type { CityServer } from '../simulator/city/CityServer';
import type { Scene } from '../simulator/phone/Scene';
import { exampleAddress } from '../tools/exampleAddress';
import { expect, test } from './story';

interface Trouble {
  what: string;
  city?: (city: CityServer) => void;
  scene?: Partial<Scene>;
  store?: Record<string, string>;
}

const rubbish = Object.fromEntries(
  Object.values(storeKeys)
    .flat()
    .map((key) => [key, '{"LIST":[null,{"ID":']),
);

const troubles: Trouble[] = [
  { what: 'the shell is never ready', scene: { readyAfter: 'never' } },
  { what: 'the network is gone', scene: { online: false } },
  { what: 'the city answers 500', city: (city) => city.fail('*', { status: 500 }) },
  { what: 'the city answers nothing', city: (city) => city.fail('*', { text: '' }) },
  { what: 'the city answers markup', city: (city) => city.fail('*', { text: '<html>busy</html>' }) },
  { what: 'the session is dead', city: (city) => city.refuse('*', '400004', '登录已失效') },
  { what: 'every call is forbidden', city: (city) => city.fail('*', { status: 403 }) },
  {
    what: 'replies have no body',
    city: (city) => city.fail('*', { text: '{"RSPCD":"000000","RSPMSG":"succeed"}' }),
  },
  {
    what: 'lists are empty',
    city: (city) =>
      city.fail('*', { text: '{"RSPCD":"000000","RSPMSG":"succeed","BODY":{"COUNT":0,"LIST":[]}}' }),
  },
  { what: 'the store holds rubbish', store: rubbish },
];

for (const page of pages) {
  for (const { what, city: arrange, scene, store } of troubles) {
    test(`${page.address} stands when ${what}`, async ({ phone, city }) => {
      arrange?.(city);
      await phone.open(exampleAddress(page), { loggedIn: !store, scene, store });
      const { browserPage, top } = phone;
      const sight = top.getByText(/\S/).or(top.locator('input')).filter({ visible: true }).first();
      await expect(sight).toBeVisible();
      // What goes wrong a moment later must not take the page away either.
      await browserPage.waitForTimeout(700);
      await expect(sight).toBeVisible();
      const [first, ...above] = await phone.pages();
      expect(first).toContain(page.address);
      expect(above.filter((address) => !address.includes('city-app/login.html'))).toEqual([]);
      expect(above.length).toBeLessThanOrEqual(1);
    });
  }
}
