import { rideCode } from '../../contract/cards';
import { Poller, type Question } from '../../framework/page/Poller';
import { stopwatch } from '../../framework/runtime/stopwatch';
import { type CallFailure, isOffline } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import { text } from '../../framework/server/sent';
import type { SmartCard } from './SmartCard';

const LIFE = 60_000;
/** The next code is there before the last one ends, also when an answer is waited for in vain and a second one is late. */
const PERIOD = 30_000;

/** What a card shows of its code. */
export interface ShownCode {
  /** Empty while there is none. */
  code: string;
  /** Why there is no new one. */
  trouble?: 'offline' | 'refused';
}

/** The ride code of a card. Without reception the last one stays as long as it is good. */
export class RideCode implements ShownCode {
  code = '';
  trouble: ShownCode['trouble'];
  private age = stopwatch();
  private isOnScreen = false;
  private readonly poller = new Poller((question) => this.look(question), {
    everyMs: PERIOD,
    onFailure: (failure) => {
      this.trouble = isOffline(failure) ? 'offline' : 'refused';
      return this.trouble === 'offline' || !this.isOnScreen || this.dealWith(failure);
    },
  });

  /** A refusal that the page deals with by itself needs no word. */
  constructor(
    readonly card: SmartCard,
    private readonly show: () => void,
    private readonly dealWith: (refusal: CallFailure) => boolean,
  ) {
    this.poller.start();
  }

  /** Only the card on the screen has its code renewed. The others have one at hand. */
  follow(isOnScreen: boolean): void {
    const isNew = isOnScreen && !this.isOnScreen;
    this.isOnScreen = isOnScreen;
    if (isNew) this.renew();
  }

  /** Asks for a new one at once. */
  renew(): void {
    this.trouble = undefined;
    this.show();
    this.poller.start();
  }

  /** The code was used, and serves for one ride. */
  replace(): void {
    this.code = '';
    this.trouble = undefined;
    this.show();
    this.poller.restart();
  }

  stop(): void {
    this.poller.stop();
  }

  private async look(question: Question): Promise<number> {
    this.dropOld();
    if (this.code && !this.isOnScreen) return Number.POSITIVE_INFINITY;
    const { number, kind } = this.card;
    const age = stopwatch();
    const body = await post(rideCode, { CARD_NO: number, CARD_TYPE: kind }, question);
    if (body) {
      this.code = text(body.QRCODE);
      this.trouble = this.code ? undefined : 'refused';
      this.age = age;
      setTimeout(() => this.dropOld(), Math.ceil(LIFE - age()));
    } else if (this.trouble === 'refused') this.code = '';
    this.show();
    return PERIOD;
  }

  private dropOld(): void {
    if (!this.code || this.age() < LIFE) return;
    this.code = '';
    this.show();
  }
}
