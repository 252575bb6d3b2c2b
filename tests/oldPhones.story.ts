import { pages } from '../pages';
import { exampleAddress } from '../tools/exampleAddress';
import { expect, test } from './story';

/** Makes a page's browser as old as the oldest that people have. The phone around the pages stays as it is. */
function growOld(): void {
  if (window === top) return;
  const lacks: [object, string[]][] = [
    [Array, ['fromAsync']],
    [Array.prototype, ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']],
    [String.prototype, ['at', 'isWellFormed', 'toWellFormed']],
    [Object, ['groupBy', 'hasOwn']],
    [Map, ['groupBy']],
    [Promise, ['try', 'withResolvers']],
    [Set.prototype, ['difference', 'intersection', 'isSubsetOf', 'union']],
    [Object.getPrototypeOf(Object.getPrototypeOf([].values())), ['filter', 'find', 'map', 'some', 'toArray']],
    [AbortSignal, ['abort', 'any', 'timeout']],
    [URL, ['canParse', 'parse']],
    [Crypto.prototype, ['randomUUID']],
    [Element.prototype, ['checkVisibility']],
    [HTMLInputElement.prototype, ['showPicker']],
    [HTMLFormElement.prototype, ['requestSubmit']],
    [window, ['reportError', 'scheduler', 'structuredClone']],
  ];
  for (const [owner, names] of lacks) for (const name of names) Reflect.deleteProperty(owner, name);

  const refuse = (what: string) => {
    throw new Error(`Old browsers don't know ${what}`);
  };
  // To set these changes nothing there: only the attributes do.
  Object.defineProperty(HTMLElement.prototype, 'inert', { set: () => refuse('the property "inert"') });
  Object.defineProperty(Element.prototype, 'role', { set: () => refuse('the property "role"') });

  // In :is() what is unknown does no harm. Flex boxes know only "flex-start" and "flex-end".
  const unknown =
    /(?<!:is\([^{]*):has\(|(align-\w+|justify-content): ?(start|end)\b|\d[dls]v[hw]\b|color-mix\(|@layer/;
  const { replaceSync } = CSSStyleSheet.prototype;
  CSSStyleSheet.prototype.replaceSync = function (styles) {
    const [found] = unknown.exec(styles) ?? [];
    if (found) refuse(found);
    replaceSync.call(this, styles);
  };
}

test('every page opens in the oldest browser that people have', async ({ phone }) => {
  test.setTimeout(10 * 60_000);
  await phone.browserPage.addInitScript(growOld);
  await phone.open('index3.html');
  for (const page of pages) {
    await phone.restart(exampleAddress(page), { loggedIn: true });
    await expect(phone.top.getByText(/\S/).filter({ visible: true }).first(), page.address).toBeVisible();
    await phone.settled();
    expect(phone.errors, page.address).toEqual([]);
  }
});
