import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import '../../domain/meals/BookCell';
import { dayText } from '../../framework/runtime/texts/dayText';
import '../../framework/widgets/buttons/KQCheckBox';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/MyCalendar';
import type { CalendarSelectEvent } from '../../framework/widgets/forms/MyCalendar';
import { groupStyles } from '../../framework/widgets/lists/groupStyles';
import type { PageProvider } from '../../framework/widgets/lists/PagedRows';
import '../../framework/widgets/lists/SPullPanel';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import type { ListedMeal } from './ListedMeal';

export interface BookMealActions {
  loadMeals: PageProvider<ListedMeal>;
  showMonth(month: string): void;
  chooseDay(date: string): void;
  toggleMultiSelect(): void;
  bookMeal(meal: ListedMeal): void;
  cancelMeal(booking: ListedMeal): Promise<void>;
}

/** A month, and below it what can be eaten on the chosen days, or what is booked. */
@customElement('book-meal-view')
export class BookMealView extends LitElement {
  static override styles = [
    citySkin,
    groupStyles,
    css`
      .note {
        display: flex;
        align-items: center;
        justify-content: space-between;
        padding-left: calc(30 * var(--px));
      }
      .hint {
        padding: calc(60 * var(--px)) calc(30 * var(--px));
        text-align: center;
        color: var(--text-second);
      }
    `,
  ];

  actions!: BookMealActions;

  @property() month = '';
  /** The days of the month that can be booked; undefined until the server has told. */
  @property({ attribute: false }) bookable?: readonly string[];
  @property({ attribute: false }) booked: readonly string[] = [];
  /** In the order in which the user chose them. */
  @property({ attribute: false }) chosen: readonly string[] = [];
  /** Several free days at once, or one day at a time. */
  @property({ type: Boolean }) isMulti = false;

  @query('s-pull-panel') readonly list!: SPullPanel<ListedMeal>;

  private renderBookable(meal: ListedMeal) {
    return html`<book-cell name=${meal.name} price=${meal.price}>
      ${meal.price && html`<x-tap-button small .act=${() => this.actions.bookMeal(meal)}>订餐</x-tap-button>`}
    </book-cell>`;
  }

  private renderBooking(booking: ListedMeal, day: string) {
    const { name, price, place } = booking;
    return html`<book-cell day=${day} place=${place!} name=${name} price=${price}>
      <x-tap-button small kind="plain" .act=${() => this.actions.cancelMeal(booking)}>取消订单</x-tap-button>
    </book-cell>`;
  }

  private readonly renderMeal = (meal: ListedMeal, previous?: ListedMeal) => {
    const isBooked = meal.place !== undefined;
    const days = this.isMulti ? `已选${this.chosen.length}天` : dayText(this.chosen[0]!);
    return html`
      ${previous ? nothing : html`<h2>${isBooked ? '已订' : days}</h2>`}
      ${isBooked ? this.renderBooking(meal, days) : this.renderBookable(meal)}
    `;
  };

  private renderNote() {
    return html`<div class="card note">
      注：勾选后可一次预订多天
      <kq-check-box
        label="多选"
        ?checked=${this.isMulti}
        @click=${() => this.actions.toggleMultiSelect()}
      ></kq-check-box>
    </div>`;
  }

  override render() {
    const { actions, month, bookable, booked, chosen } = this;
    return html`
      <my-calendar
        class="card"
        month=${month}
        .bookable=${bookable}
        .booked=${booked}
        .chosen=${chosen}
        @month-select=${({ detail }: CalendarSelectEvent) => actions.showMonth(detail)}
        @day-select=${({ detail }: CalendarSelectEvent) => actions.chooseDay(detail)}
      ></my-calendar>
      ${this.renderNote()}
      <s-pull-panel look="groups" emptyText="暂无内容" .pageProvider=${actions.loadMeals} .row=${this.renderMeal}>
        ${chosen.length ? nothing : html`<p slot="empty" class="hint">请选择用餐日期</p>`}
      </s-pull-panel>
    `;
  }
}
