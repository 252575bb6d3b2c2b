/** What a page wants when it goes to a "kqapp://" address. */
export type ShellAddress =
  | { verb: 'open' | 'pop'; page: string }
  /** `text` goes to the page that shows again; `page` names the page to go back to. */
  | { verb: 'goback'; text?: string; page?: string }
  | { verb: 'home'; tab: number };

export function readShellAddress(address: string): ShellAddress | undefined {
  const [, verb, rest = ''] = /^kqapp:\/\/(\w+)\/?(.*)$/is.exec(address) ?? [];
  if (verb === 'open' || verb === 'pop') return { verb, page: rest };
  if (verb === 'goback') return goBack(rest);
  if (verb === 'home') return { verb, tab: Number(/[?&]select=(\d+)/.exec(rest)?.[1] ?? 0) };
  return undefined;
}

function goBack(rest: string): ShellAddress {
  const text = rest.replace(/([?&]_(in|op|bbv)=\w+)+$/, '').replace(/^\?/, '');
  const [, page, pairs = ''] = /^([\w-]+\/[\w-]+\.html)\??(.*)$/s.exec(text) ?? [undefined, undefined, text];
  return { verb: 'goback', ...(pairs && { text: pairsToJson(pairs) }), ...(page && { page }) };
}

/** "a=1&b=2" as JSON object text. The pairs were written as they stand: a "+" is a plus. */
function pairsToJson(pairs: string): string {
  return JSON.stringify(Object.fromEntries(new URLSearchParams(pairs.replaceAll('+', '%2B'))));
}
