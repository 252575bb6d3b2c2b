import { CARD_CHANGED, virtualCardList } from '../../contract/cards';
import { openConsumeRecord, openRecharge, openStaffRecharge } from '../../domain/cards/openCardPages';
import { BookMealPlace } from '../../domain/places/cardPlaces';
import { StaffMallPlace } from '../../domain/places/shopPlaces';
import { fire } from '../../framework/runtime/eventBus';
import { handOver } from '../../framework/runtime/handOver';
import { appSession, isLoggedIn } from '../../framework/runtime/session';
import { LoginEvent } from '../../framework/server/events';
import {
  type CallFailure,
  HTTPException,
  isLoginRefusal,
  KQException,
} from '../../framework/server/failures';
import { forgetUser } from '../../framework/server/loginRequired';
import { goToPlace } from '../../framework/server/moduleLoader';
import { Poller } from '../../framework/server/Poller';
import { post } from '../../framework/server/post';
import type { BizDriver } from '../../framework/server/startPage';
import { showCardTitle, showNotOpenedTitle } from './cardTitle';
import { openApplication } from './openApplication';
import { RideCodes } from './RideCodes';
import { buildCardDeck, kindsOf, type SentCards, type SmartCard } from './SmartCard';
import type { SmartCardActions, SmartCardView } from './SmartCardView';
import { showPaidRides } from './showPaidRides';

const OFFLINE_PERIOD = 3000;
const NOT_AGAIN = Number.POSITIVE_INFINITY;

/** The cards as the city told them last: with them the code is asked for at once. */
const knownCards = handOver<{ LIST?: SentCards }>('knowncards', 'user', (stored) => stored);

/** Shows the cards in the phone, with the ride code of the one on the screen. */
export class SmartCardBizDrivier implements BizDriver, SmartCardActions {
  private readonly lists = new Poller((question) => this.loadCardList(question), { everyMs: NOT_AGAIN });
  private readonly codes: RideCodes;
  /** Whose cards are shown. */
  private session = '';
  /** The user has heard that there is no reception, and does not hear it again every few seconds. */
  private isTroubleKnown = false;

  constructor(private readonly view: SmartCardView) {
    view.actions = this;
    const known = knownCards.read();
    if (known) Object.assign(view, { state: 'known', cards: buildCardDeck(known.LIST) });
    this.codes = new RideCodes(
      (change) => Object.assign(view, change),
      (refusal) => this.dealWithRefusedCode(refusal),
    );
  }

  onPageStart(): void {
    showPaidRides(() => this.codes.replace());
    this.session = appSession.id;
    this.followCard(0);
    this.reload();
  }

  /** The list comes anew by itself: who comes back may have recharged, applied, or logged in. */
  onPageResume(): void {
    if (this.session !== appSession.id) this.showNoCards('loading');
    else if (this.view.state === 'current') this.view.state = 'known';
    this.session = appSession.id;
  }

  onMenuSelect(): void {
    const { card } = this;
    if (card) openConsumeRecord(card.number, card.kind);
  }

  private get card(): SmartCard | undefined {
    const { state, cards, index } = this.view;
    return state === 'known' || state === 'current' ? cards[index] : undefined;
  }

  readonly reload = (): Promise<void> => {
    this.isTroubleKnown = false;
    return this.lists.restart();
  };

  private async loadCardList(signal: AbortSignal): Promise<number> {
    if (!isLoggedIn()) {
      this.showNoCards('logged out');
      return NOT_AGAIN;
    }
    let failure: CallFailure | undefined;
    const onFailure = (reason: CallFailure) => {
      failure = reason;
      return isLoginRefusal(reason) || (this.isTroubleKnown && reason instanceof HTTPException);
    };
    const body = await post(virtualCardList, {}, { signal, onFailure });
    this.isTroubleKnown = failure instanceof HTTPException;
    if (body) {
      knownCards.leave({ LIST: body.LIST });
      this.showCards(buildCardDeck(body.LIST));
    } else if (isLoginRefusal(failure!)) {
      forgetUser();
      this.showNoCards('logged out');
      return NOT_AGAIN;
    } else if (!this.card) this.showNoCards(this.isTroubleKnown ? 'offline' : 'refused');
    return this.isTroubleKnown ? OFFLINE_PERIOD : NOT_AGAIN;
  }

  private showCards(cards: SmartCard[]): void {
    const { view } = this;
    const isSameDeck = kindsOf(cards) === kindsOf(view.cards);
    Object.assign(view, { state: 'current', cards });
    this.followCard(isSameDeck ? view.index : 0);
  }

  private showNoCards(state: SmartCardView['state']): void {
    this.view.state = state;
    this.codes.forget();
    this.followCard(0);
  }

  showCard(index: number): void {
    this.followCard(index);
    // It may have been opened meanwhile.
    if (this.card?.look === 'not opened') this.reload();
  }

  private followCard(index: number): void {
    this.view.index = index;
    const { card } = this;
    if (!card || card.look === 'not opened') showNotOpenedTitle();
    else showCardTitle(card.kind);
    this.codes.follow(card?.look === 'opened' ? card : undefined);
  }

  /** Gives whether the list of cards will say what is wrong. */
  private dealWithRefusedCode(failure: CallFailure): boolean {
    const isChanged = failure instanceof KQException && failure.code === CARD_CHANGED;
    if (isChanged) this.reload();
    return isChanged || (this.view.state === 'known' && isLoginRefusal(failure));
  }

  readonly refreshCode = (): Promise<void> => this.codes.renew();

  readonly openRecharge = ({ kind, number }: SmartCard): void =>
    kind === 'zdk_staffcard' ? openStaffRecharge(number) : openRecharge(number);

  readonly openBookMeal = (): void => goToPlace(BookMealPlace);
  readonly openStaffMall = (): void => goToPlace(StaffMallPlace);
  readonly openApplication = openApplication;
  readonly logIn = (): void => fire(new LoginEvent());
}
