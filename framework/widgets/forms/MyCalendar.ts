import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { dayText } from '../../runtime/texts/dayText';
import { serverTimeText, timeText } from '../../runtime/texts/serverTime';
import { toast } from '../../runtime/toast';
import '../icons/IconFont';
import { leftArrowIcon, rightArrowIcon } from '../icons/icons';
import { tapStyles } from '../styles/tapStyles';

/** Carries the month that the user turned to, or the day that they tapped. */
export type CalendarSelectEvent = CustomEvent<string>;

const DAY = 24 * 3600_000;
const WEEKDAYS = [...'日一二三四五六'];

/**
 * One month with the days that can be booked. It shows what it is told: its owner answers "month-select" and
 * "day-select". Months are written "2024-06", days "2024-06-05".
 */
@customElement('my-calendar')
export class MyCalendar extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
        padding: calc(10 * var(--px)) calc(20 * var(--px)) calc(20 * var(--px));
        text-align: center;
        background: var(--card);
      }
      header {
        display: flex;
        align-items: center;
        justify-content: space-between;
        font-size: calc(34 * var(--px));
      }
      icon-font {
        color: var(--blue);
      }
      .days {
        display: grid;
        grid-template-columns: repeat(7, minmax(0, 1fr));
        gap: calc(6 * var(--px));
      }
      .weekday {
        padding: calc(10 * var(--px)) 0;
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .weekday:is(:first-child, :nth-child(7)) {
        color: var(--dark-blue);
      }
      button {
        display: flex;
        flex-direction: column;
        align-items: center;
        justify-content: center;
        height: calc(96 * var(--px));
        border-radius: calc(12 * var(--px));
        font-size: calc(32 * var(--px));
        line-height: 1.2;
      }
      small {
        height: 1.3em;
        font-size: calc(22 * var(--px));
        line-height: 1.3;
        color: var(--dark-blue);
      }
      [aria-disabled='true'],
      [aria-disabled='true'] small {
        color: var(--text-off);
      }
      [aria-pressed='true'],
      [aria-pressed='true'] small {
        color: #fff;
        background: var(--dark-blue);
      }
    `,
  ];

  @property() month = timeText(new Date(), 'yyyy-MM');
  /** The days that can be chosen; undefined until they are known. */
  @property({ attribute: false }) bookable?: readonly string[];
  @property({ attribute: false }) booked: readonly string[] = [];
  @property({ attribute: false }) chosen: readonly string[] = [];

  /** The first day of the month shown, or of one that many months later. Days without a time count in UTC. */
  private firstDay(monthsLater = 0): Date {
    const day = new Date(this.month);
    day.setUTCMonth(day.getUTCMonth() + monthsLater);
    return day;
  }

  private tell(type: 'month-select' | 'day-select', detail: string): void {
    this.dispatchEvent(new CustomEvent(type, { detail }) satisfies CalendarSelectEvent);
  }

  private tap(date: string): void {
    if (!this.bookable) return;
    if (this.bookable.includes(date)) this.tell('day-select', date);
    else toast('该天不在预订范围内');
  }

  private markOf(date: string): string {
    if (this.booked.includes(date)) return '已订';
    if (this.chosen.includes(date)) return '已选';
    return date === timeText(new Date(), 'yyyy-MM-dd') ? '今天' : '';
  }

  private renderDay(date: string) {
    const mark = this.markOf(date);
    return html`<button
      aria-label="${dayText(date)} ${mark}"
      aria-pressed=${this.chosen.includes(date)}
      aria-disabled=${!this.bookable?.includes(date)}
      @click=${() => this.tap(date)}
    >
      ${Number(date.slice(-2))}<small>${mark}</small>
    </button>`;
  }

  override render() {
    const { month } = this;
    const weekday = this.firstDay().getUTCDay();
    const count = (this.firstDay(1).getTime() - this.firstDay().getTime()) / DAY;
    const days = Array.from(
      { length: count },
      (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`,
    );
    const arrow = (label: string, icon: typeof leftArrowIcon, months: number) =>
      html`<icon-font
        label=${label}
        .icon=${icon}
        @click=${() => this.tell('month-select', this.firstDay(months).toISOString().slice(0, 7))}
      ></icon-font>`;
    return html`
      <header>
        ${arrow('上个月', leftArrowIcon, -1)}
        <span role="status">${serverTimeText(month, 'yyyy年M月')}</span>
        ${arrow('下个月', rightArrowIcon, 1)}
      </header>
      <div class="days">
        ${WEEKDAYS.map((name) => html`<span class="weekday" aria-hidden="true">${name}</span>`)}
        ${weekday ? html`<span style="grid-column: span ${weekday}"></span>` : ''}
        ${days.map((date) => this.renderDay(date))}
      </div>
    `;
  }
}
