import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/meals/BookCell';
import type { BookMealChoice } from '../../domain/meals/openBookMealConfirm';
import type { Result } from '../../domain/results/Result';
import '../../domain/results/ResultView';
import { dayText } from '../../framework/runtime/texts/dayText';
import { fenOf, priceText, yuanText } from '../../framework/runtime/texts/money';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/buttons/XTapButton';
import { placeIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/lists/NoData';
import { citySkin } from '../../framework/widgets/styles/citySkin';

interface MealPlace {
  id: string;
  name: string;
}

export interface BookMealConfirmActions {
  loadPlaces(): Promise<void>;
  bookMeals(): Promise<void>;
  openRecords(): void;
  /** Looks whether there is a booking of which nobody has told. */
  findBooking(): Promise<void>;
}

/** What will be booked, where it is handed out, and what the staff card pays for it. */
@customElement('book-meal-confirm-view')
export class BookMealConfirmView extends LitElement {
  static override styles = [
    citySkin,
    css`
      .card book-cell:not(:first-child) {
        border-top: var(--hairline) solid var(--line);
      }
      .total {
        white-space: nowrap;
      }
      .total b {
        font-size: calc(40 * var(--px));
        font-weight: 600;
      }
    `,
  ];

  actions!: BookMealConfirmActions;

  /** Undefined when no page has left anything to book. */
  choice?: BookMealChoice;

  @property({ attribute: false }) places: readonly MealPlace[] | 'asked' | 'unknown' = 'asked';
  @property({ attribute: false }) place?: MealPlace;
  /** What is being booked stays as it is. */
  @property({ type: Boolean }) isBooking = false;
  /** The server may have booked and charged, or not: only the records can tell. */
  @property({ type: Boolean }) isUnknown = false;

  private renderPlace() {
    const { places, place } = this;
    const label = '取餐地点';
    if (places === 'asked') {
      return html`<list-row label=${label} .icon=${placeIcon} value="正在加载"></list-row>`;
    }
    if (places === 'unknown' || !places.length) {
      const fault = places === 'unknown' ? '加载失败' : '暂无';
      return html`<list-row label=${label} .icon=${placeIcon} value=${fault}>
        <x-tap-button slot="end" small kind="outline" .act=${this.actions.loadPlaces}>重试</x-tap-button>
      </list-row>`;
    }
    return html`<list-row arrow covered label=${label} .icon=${placeIcon} value=${place?.name ?? ''}>
      <select
        slot="end"
        aria-label=${label}
        ?disabled=${this.isBooking}
        @change=${({ target }: Event) => {
          this.place = places[(target as HTMLSelectElement).selectedIndex];
        }}
      >
        ${places.map((one) => html`<option ?selected=${one === place}>${one.name}</option>`)}
      </select>
    </list-row>`;
  }

  private renderUnknown() {
    const result: Result = {
      state: 'unknown',
      title: '暂时无法确认是否预订成功',
      note: '请先查看订餐记录，以免重复预订和扣款',
      buttons: [{ text: '查看订餐记录', act: () => this.actions.openRecords() }],
    };
    return html`<result-view .result=${result} .askAgain=${this.actions.findBooking}></result-view>`;
  }

  override render() {
    const { choice } = this;
    if (!choice) return html`<no-data kind="content"></no-data>`;
    if (this.isUnknown) return this.renderUnknown();
    const { DATES, MEAL_NAME } = choice;
    const fee = fenOf(Number(choice.PAY_FEE));
    return html`
      <section class="card">${this.renderPlace()}</section>
      <section class="card">
        ${DATES.map(
          (date) =>
            html`<book-cell day=${dayText(date)} name=${MEAL_NAME} price=${yuanText(fee)}></book-cell>`,
        )}
      </section>
      <bottom-bar>
        <span class="total">总计: <b class="price">${priceText(fee * DATES.length)}</b></span>
        <x-tap-button .act=${this.actions.bookMeals}>确认支付</x-tap-button>
      </bottom-bar>
    `;
  }
}
