/** What a page wants when it goes to a "kqapp://" address. */
type ShellAddress =
  | { verb: 'open' | 'pop'; page: string }
  /** `text` goes to the page that shows again; `page` names the page to go back to, which `opens` if it is not open. */
  | { verb: 'goback'; text?: string; page?: string; opens?: boolean }
  /** Without a number the tab that was open. */
  | { verb: 'home'; tab?: number };

export function readShellAddress(address: string): ShellAddress | undefined {
  const [, verb, rest = ''] = /^kqapp:\/\/(\w+)\/?(.*)$/is.exec(address) ?? [];
  if (verb === 'open' || verb === 'pop') return { verb, page: rest };
  if (verb === 'goback') return goBack(rest);
  if (verb === 'home') {
    const tab = Number(/[?&]select=(\d+)/.exec(rest)?.[1]);
    return { verb, ...(tab && { tab }) };
  }
  return undefined;
}

function goBack(rest: string): ShellAddress {
  const text = rest.replace(/([?&]_(in|op|bbv)=\w+)+$/, '').replace(/^\?/, '');
  const [, page, pairs = ''] = /^([\w-]+\/[\w-]+\.html)\??(.*)$/s.exec(text) ?? [undefined, undefined, text];
  const opens = /[?&]_op=true/.test(rest);
  return { verb: 'goback', ...(pairs && { text: pairsToJson(pairs) }), ...(page && { page, opens }) };
}

/** "a=1&b=2" as JSON object text. The pairs were written as they stand: a "+" is a plus. */
function pairsToJson(pairs: string): string {
  return JSON.stringify(Object.fromEntries(new URLSearchParams(pairs.replaceAll('+', '%2B'))));
}
