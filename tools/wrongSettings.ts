import * as city from '../deployment/simulatedCity';

/** A city may leave it out, as the one on the desk does. */
const OPTIONAL = 'utcOffset';
const complete = { ...city, deployment: { ...city.deployment, [OPTIONAL]: 480 } };

type Rule = [right: RegExp, fault: string];
/** A path below the web root will do, too. */
const base: Rule = [/^$|^(https?:\/)?\/\S*[^/\s]$/i, 'needs "https://" and no "/" at the end'];

/** What pages could not join with the rest of an address, or open. */
const rules: Record<string, Rule> = {
  api: base,
  staticWebHost: base,
  app_website: [/^$|^https?:\/\//i, 'needs "https://"'],
  ossEndpoint: [/^[^/]*$/, 'is more than a host'],
  ossPath: [/^(?!\/)/, 'begins with "/"'],
  // Without any text bus pages are silent when the city refuses a call.
  error_txt: [/./, 'is empty'],
  errorTexts: [/./, 'is empty'],
};

const kindOf = (value: unknown): string => {
  if (value === null) return 'null';
  return Array.isArray(value) ? 'list' : typeof value;
};

/** What is wrong with an operator's settings, such as "deployment.serviceTel is missing". */
export function wrongSettings(settings: Record<string, unknown>, form: object = complete): string[] {
  return Object.entries(form).flatMap(([name, value]) => {
    const own = settings[name];
    const kind = kindOf(value);
    if (own === undefined) return name === OPTIONAL ? [] : [`${name} is missing`];
    if (kindOf(own) !== kind) return [`${name} is no ${kind}`];
    const [right, fault] = rules[name] ?? [];
    const written = kind === 'object' ? Object.keys(own as object).join() : String(own);
    if (right && !right.test(written)) return [`${name} ${fault}`];
    if (kind !== 'object' && kind !== 'list') return [];
    const parts = own as Record<string, unknown>;
    // What lists hold, and which errors have a text, is up to the operator, as long as it is text.
    const isFree = kind === 'list' || name === 'errorTexts';
    const wanted = isFree ? Object.fromEntries(Object.keys(parts).map((part) => [part, ''])) : value;
    return wrongSettings(parts, wanted).map((wrong) => `${name}.${wrong}`);
  });
}
