import type { ApiCall } from '../../contract/ApiCall';
import { Agenda } from './Agenda';
import type { Asker, City, CityPart } from './answer';
import { Residents } from './Residents';
import { Shop } from './shop/Shop';

type Holder = { phone: string };

/** A small city for tests: some of its parts, asked without a network. It is noon on 20 May 2024. */
export function openCity(parts: CityPart[]) {
  let now = new Date(2024, 4, 20, 12).getTime();
  const agenda = new Agenda(() => new Date(now));
  const readers: Parameters<City['onCode']>[0][] = [];
  const payListeners: Parameters<City['onPaid']>[0][] = [];
  const pushed: string[] = [];
  const city: City = {
    url: '',
    residents: new Residents(),
    shop: new Shop(),
    now: () => new Date(now),
    later: (days, act) => agenda.add(days, act),
    at: (time, act) => agenda.addAt(time, act),
    publish: (name) => `/${name}`,
    sendSms() {},
    push: (_, content) => pushed.push(content),
    onCode: (read) => readers.push(read),
    onPaid: (hear) => payListeners.push(hear),
  };
  const answers = parts.flatMap((part) => part(city));
  const userOf = ({ phone }: Holder) => city.residents.withPhone(phone)!;

  return {
    ask: <Asked, Body>(holder: Holder, call: ApiCall<Asked, Body>, parameters: Asked): Body =>
      answers
        .find(({ path }) => path === call.path)!
        .reply(parameters, { user: userOf(holder) } as Asker) as Body,
    userOf,
    pushed,
    wait: (seconds: number) => {
      now += seconds * 1000;
      agenda.catchUp();
    },
    /** What a bus reader shows. */
    scan: (code: string) => readers.map((read) => read(code)).find(Boolean),
    pay: (payText: string) => {
      for (const hear of payListeners) hear(payText);
    },
  };
}
