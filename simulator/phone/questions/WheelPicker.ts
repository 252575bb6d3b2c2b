/*
 * A bottom sheet that knows nothing of what its wheels mean. Each choice goes to the turn
 * function, which returns the new columns together with the values chosen on them, and these flow
 * back into the wheels as properties. So turn may correct the other wheels, as when a month has
 * fewer days. The confirm button answers the values held at that moment, and cancel rejects.
 */
import { css, html } from 'lit';
import { customElement, state } from 'lit/decorators.js';
import './PhoneWheel';
import type { Choice } from './PhoneWheel';
import { Question } from './Question';

/** What wheels show, and the value chosen on each. */
export interface Wheels {
  columns: Choice[][];
  chosen: string[];
}

/** Wheels side by side. `turn` says what they show once the user has chosen; answers the chosen values. */
@customElement('wheel-picker')
export class WheelPicker extends Question<string[]> {
  /**
   * The grey band marks the middle row of the wheels: 10px of padding plus two rows of 40px give
   * its top of 90px. The z-index lifts the wheels above it.
   */
  static override styles = [
    Question.styles,
    css`
      .wheels {
        position: relative;
        display: flex;
        padding: 10px 12px 24px;
      }
      .wheels::before {
        position: absolute;
        top: 90px;
        left: 20px;
        right: 20px;
        height: 40px;
        border-radius: 10px;
        background: #f2f5f6;
        content: '';
      }
      phone-wheel {
        z-index: 1;
      }
    `,
  ];

  /**
   * Columns and chosen values are replaced as one object, so they always belong to the same turn.
   */
  @state() private wheels: Wheels;

  constructor(
    protected readonly label: string,
    private readonly turn: (chosen: string[]) => Wheels,
    chosen: string[],
  ) {
    super();
    // The first values pass through turn as well, so a start outside the range is already
    // corrected when the sheet opens.
    this.wheels = turn(chosen);
  }

  protected override content() {
    const { columns, chosen } = this.wheels;
    // with() copies the array and changes one entry. Turning the month of 2020-01-31 to "02"
    // passes 2020-02-31 to turn, and dateWheels returns 2020-02-29 if its range allows that day.
    const choose = (column: number) => (event: CustomEvent<string>) => {
      this.wheels = this.turn(chosen.with(column, event.detail));
    };
    return html`
      <div class="bar">
        <button @click=${this.cancel}>取消</button>
        <h2>${this.label}</h2>
        <button @click=${() => this.resolve(chosen)}>确定</button>
      </div>
      <div class="wheels">
        ${columns.map(
          (choices, column) => html`
            <phone-wheel
              .label=${`${this.label} ${column + 1}`}
              .choices=${choices}
              .value=${chosen[column]!}
              @choose=${choose(column)}
            ></phone-wheel>
          `,
        )}
      </div>
    `;
  }
}
