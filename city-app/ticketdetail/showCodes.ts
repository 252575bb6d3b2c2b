import { html } from 'lit';
import { repeat } from 'lit/directives/repeat.js';
import { appPlaces } from '../../domain/places/appPlaces';
import '../../domain/tickets/TicketCode';
import '../../domain/tickets/TicketUsage';
import { isSpentWallet } from '../../domain/wallet/openWalletPages';
import '../../domain/wallet/VoucherModule';
import { Poller } from '../../framework/page/Poller';
import { isLoginRefusal } from '../../framework/server/failures';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { type AskCodes, type HeldCode, renewCodes } from './HeldCode';

/** A code that comes late still opens the gate. */
const ANSWERS_WITHIN = 10_000;

/** The rules of each kind of goods. Where there are several, they say whose they are. */
function usages(codes: readonly HeldCode[]) {
  const all = [...new Set(codes.map(({ usage }) => usage))];
  return all.filter(Boolean).map((usage) => {
    const names = new Set(codes.filter((code) => code.usage === usage).map(({ name }) => name));
    return { usage, heading: all.length > 1 ? `票券说明：${[...names].join('、')}` : '票券说明' };
  });
}

/**
 * Shows the codes that came with an order, and says at once when a reader has taken one. Where they are kept, also those
 * that no longer serve can be seen.
 */
export function showCodes(orderNo: string, ask: AskCodes, areKept: boolean): void {
  /** The codes on the screen. */
  let shown = { codes: [] as HeldCode[] };

  const codeCard = (code: HeldCode) => html`<voucher-module .voucher=${code}>
    <ticket-code .code=${code.code} .number=${code.number} .spent=${code.spent} .isKept=${areKept}></ticket-code>
  </voucher-module>`;

  const isUsable = () => shown.codes.some(({ spent }) => !spent);

  const watch = new Poller(
    async (question) => {
      const codes = await ask(orderNo, question);
      if (codes) {
        shown.codes = renewCodes(shown.codes, codes);
        page.list.redrawRows();
      }
      return isUsable() ? undefined : Number.POSITIVE_INFINITY;
    },
    {
      everyMs: 3000,
      // Who stands at a reader needs the code, and no word about a weak network.
      onFailure: (failure) => !isLoginRefusal(failure),
    },
  );

  const page = startDetailPage({
    async load() {
      if (!orderNo) return null;
      watch.stop();
      const codes = await ask(orderNo, { atLeastMs: ANSWERS_WITHIN });
      if (!codes?.length) return codes && null;
      // Those that serve come first.
      shown = { codes: codes.sort((one, other) => Number(!!one.spent) - Number(!!other.spent)) };
      if (isUsable() && !isSpentWallet()) watch.restart(3000);
      return shown;
    },
    show: ({ codes }) => html`
      ${repeat(codes, ({ number }) => number, codeCard)}
      ${usages(codes).map(
        ({ heading, usage }) => html`<ticket-usage heading=${heading} .markup=${usage}></ticket-usage>`,
      )}
    `,
    // The codes are followed while they serve.
    refreshOnResume: false,
    empty: '没有卡券',
    places: appPlaces,
  });
}
