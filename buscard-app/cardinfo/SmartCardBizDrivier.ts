import { CARD_CHANGED, virtualCardList } from '../../contract/cards';
import { knownCards } from '../../domain/cards/knownCards';
import { openConsumeRecord, openRecharge, openStaffRecharge } from '../../domain/cards/openCardPages';
import { BookMealPlace } from '../../domain/places/cardPlaces';
import { StaffMallPlace } from '../../domain/places/shopPlaces';
import { forgetUser } from '../../framework/page/loginRequired';
import { goToPlace } from '../../framework/page/moduleLoader';
import { Poller, type Question } from '../../framework/page/Poller';
import type { BizDriver } from '../../framework/page/startPage';
import { fire } from '../../framework/runtime/eventBus';
import { LoginEvent } from '../../framework/runtime/events';
import { appSession, isLoggedIn } from '../../framework/runtime/store/session';
import { withValues } from '../../framework/runtime/withValues';
import { type CallFailure, isLoginRefusal, KQException } from '../../framework/server/failures';
import { ask } from '../../framework/server/post';
import { showCardTitle, showNotOpenedTitle } from './cardTitle';
import { openApplication } from './openApplication';
import { RideCodes } from './RideCodes';
import { buildCardDeck, kindsOf, type SmartCard } from './SmartCard';
import type { SmartCardActions, SmartCardView } from './SmartCardView';
import { showPaidRides } from './showPaidRides';

/** Until the city has told of the cards. */
const PERIOD = 10_000;
const NOT_AGAIN = Number.POSITIVE_INFINITY;

/** Shows the cards in the phone, with the ride code of the one on the screen. */
export class SmartCardBizDrivier implements BizDriver, SmartCardActions {
  private readonly lists = new Poller((question) => this.loadCardList(question), {
    everyMs: PERIOD,
    onFailure: (failure) => {
      if (isLoginRefusal(failure)) forgetUser();
      return isLoginRefusal(failure);
    },
  });
  private readonly codes: RideCodes;
  /** Whose cards are shown. */
  private session = '';

  constructor(private readonly view: SmartCardView) {
    view.actions = this;
    // With them the code is asked for at once.
    const known = knownCards.read();
    if (known) withValues(view, { state: 'known', cards: buildCardDeck(known.LIST) });
    this.codes = new RideCodes(
      (codes) => {
        view.codes = codes;
      },
      (refusal) => this.dealWithRefusedCode(refusal),
    );
  }

  onPageStart(): void {
    showPaidRides(() => {
      this.codes.replace();
      return this.card?.kind === 'zdk_buscard' ? this.card.number : '';
    });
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

  private get cards(): readonly SmartCard[] {
    const { state, cards } = this.view;
    return state === 'known' || state === 'current' ? cards : [];
  }

  private get card(): SmartCard | undefined {
    return this.cards[this.view.index];
  }

  readonly reload = (): void => {
    this.lists.start();
  };

  private async loadCardList(question: Question): Promise<number | undefined> {
    const reply = isLoggedIn() ? await ask(virtualCardList, {}, question) : undefined;
    if (!isLoggedIn()) {
      this.showNoCards('logged out');
      return NOT_AGAIN;
    }
    if (reply?.ok) {
      const { LIST } = reply.body;
      knownCards.leave({ LIST });
      this.showCards(buildCardDeck(LIST));
    } else if (!this.card) this.showNoCards(reply ? 'refused' : 'offline');
    return reply ? NOT_AGAIN : undefined;
  }

  private showCards(cards: SmartCard[]): void {
    const { view } = this;
    const placeOf = ({ id }: SmartCard) => view.cards.findIndex((card) => card.id === id);
    // Some cities name the card first that was used last. Under the user's eyes none takes the place of another.
    if (cards.every((card) => placeOf(card) >= 0)) cards.sort((one, other) => placeOf(one) - placeOf(other));
    const isSameDeck = kindsOf(cards) === kindsOf(view.cards);
    withValues(view, { state: 'current', cards });
    this.followCard(isSameDeck ? view.index : 0);
  }

  private showNoCards(state: SmartCardView['state']): void {
    this.view.state = state;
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
    this.codes.follow(
      this.cards.filter(({ look }) => look === 'opened'),
      card,
    );
  }

  /** Gives whether the list of cards will say what is wrong. */
  private dealWithRefusedCode(failure: CallFailure): boolean {
    const isChanged = failure instanceof KQException && failure.code === CARD_CHANGED;
    if (isChanged) this.reload();
    return isChanged || (this.view.state === 'known' && isLoginRefusal(failure));
  }

  /** A card that the phone doesn't know yet has no code either. */
  readonly refreshCode = (card: SmartCard): void => (card.number ? this.codes.renew(card) : this.reload());

  readonly openRecharge = ({ kind, number }: SmartCard): void =>
    kind === 'zdk_staffcard' ? openStaffRecharge(number) : openRecharge(number);

  readonly openBookMeal = (): void => goToPlace(BookMealPlace);
  readonly openStaffMall = (): void => goToPlace(StaffMallPlace);
  readonly openApplication = openApplication;
  readonly logIn = (): void => fire(new LoginEvent());
}
