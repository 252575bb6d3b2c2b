import { rideCode } from '../../contract/cards';
import { type CallFailure, HTTPException } from '../../framework/server/failures';
import { Poller } from '../../framework/server/Poller';
import { post } from '../../framework/server/post';
import { text } from '../../framework/server/sent';
import type { SmartCard } from './SmartCard';

const LIFE = 60_000;
/** The next code is there before the last one ends. */
const PERIOD = 55_000;
/** Without reception: somebody is standing at the door of a bus. */
const OFFLINE_PERIOD = 3000;

/** What the deck shows of codes. */
export interface ShownCodes {
  /** By card number. */
  codes: ReadonlyMap<string, string>;
  /** Why the card on the screen gets no new one. */
  trouble?: 'offline' | 'refused';
}

const isOffline = (failure?: CallFailure) => failure instanceof HTTPException && failure.status <= 0;

/** Keeps the code of the card on the screen fresh. Without reception the last one stays as long as it is good. */
export class RideCodes {
  private readonly poller = new Poller((question) => this.look(question), { everyMs: PERIOD });
  private card?: SmartCard;
  private readonly codes = new Map<string, { code: string; askedAt: number }>();

  /** A refusal that the page deals with by itself needs no word. */
  constructor(
    private readonly show: (change: Partial<ShownCodes>) => void,
    private readonly dealWith: (refusal: CallFailure) => boolean,
  ) {}

  /** The card on the screen, if it has codes. */
  follow(card?: SmartCard): void {
    const isSame = card?.number === this.card?.number;
    this.card = card;
    if (!card) this.poller.stop();
    else if (!isSame) this.renew();
  }

  /** Asks for a new one at once. */
  async renew(): Promise<void> {
    this.show({ trouble: undefined });
    if (this.card) await this.poller.restart();
  }

  /** The code was used, and serves for one ride. */
  replace(): void {
    this.forget();
    this.renew();
  }

  forget(): void {
    this.codes.clear();
    this.showCodes();
  }

  private async look(signal: AbortSignal): Promise<number> {
    const { number, kind } = this.card!;
    this.dropOld();
    const askedAt = Date.now();
    let failure: CallFailure | undefined;
    const onFailure = (reason: CallFailure) => {
      failure = reason;
      return isOffline(reason) || this.dealWith(reason);
    };
    const body = await post(rideCode, { CARD_NO: number, CARD_TYPE: kind }, { signal, onFailure });
    if (isOffline(failure)) {
      this.show({ trouble: 'offline' });
      return OFFLINE_PERIOD;
    }
    const code = text(body?.QRCODE);
    if (code) this.codes.set(number, { code, askedAt });
    else this.codes.delete(number);
    this.showCodes();
    this.show({ trouble: code ? undefined : 'refused' });
    setTimeout(() => this.dropOld(), askedAt + LIFE - Date.now());
    return PERIOD;
  }

  private dropOld(): void {
    for (const [number, { askedAt }] of this.codes) {
      if (Date.now() - askedAt >= LIFE) this.codes.delete(number);
    }
    this.showCodes();
  }

  private showCodes(): void {
    this.show({ codes: new Map([...this.codes].map(([number, { code }]) => [number, code])) });
  }
}
