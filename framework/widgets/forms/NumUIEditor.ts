import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { live } from 'lit/directives/live.js';
import { toast } from '../../runtime/toast';

import '../icons/IconFont';
import { addRoundIcon, reduceIcon } from '../icons/icons';
import { fieldStyles } from '../styles/fieldStyles';
import { pieceLimit } from './pieceLimit';

/** What fits into the box, and more than anybody needs. */
const MOST_DIGITS = 4;

/** NaN for all that is not made of digits alone, such as "1e9". */
function readNumber({ value }: HTMLInputElement): number {
  const typed = value.slice(0, MOST_DIGITS);
  return /^\d+$/.test(typed) ? Number(typed) : Number.NaN;
}

/** A number with a minus and a plus button, to be typed as well. "value-change" carries the new number. */
@customElement('num-ui-editor')
export class NumUIEditor extends LitElement {
  static override styles = [
    fieldStyles,
    css`
    :host {
      display: inline-flex;
      align-items: center;
      vertical-align: middle;
      /* With the room in the buttons, the side margins of a row. */
      padding: 0 calc(14 * var(--px));
    }
    icon-font {
      font-size: calc(48 * var(--px));
      color: var(--blue);
    }
    .end {
      color: var(--sign-off);
    }
    input {
      box-sizing: border-box;
      width: calc(90 * var(--px));
      height: calc(80 * var(--px));
      padding: 0;
      /* Lower than what a finger may hit. */
      border: solid transparent;
      border-width: calc(10 * var(--px)) 0;
      border-radius: calc(8 * var(--px)) / calc(18 * var(--px));
      outline-color: var(--blue);
      text-align: center;
      font: inherit;
      font-size: calc(32 * var(--px));
      color: inherit;
      background: var(--page) padding-box;
    }
  `,
  ];

  /** What is counted, for a screen reader. */
  @property() label = '数量';
  @property({ type: Number }) value = 0;
  @property({ type: Number }) minimum = 1;
  /** How many there are; -1 when there is no end. */
  @property({ type: Number }) maximum = -1;
  /** How many one user may have; 0 when there is no such limit. */
  @property({ type: Number }) quota = 0;
  @property({ type: Number }) step = 1;

  private get limit() {
    return pieceLimit(this.maximum < 0 ? Number.POSITIVE_INFINITY : this.maximum, this.quota);
  }

  override updated(): void {
    // The limit came after the number, or has changed.
    const { pieces } = this.limit;
    if (this.value > pieces) this.setEditorValue(pieces);
  }

  override render() {
    const { value, minimum, limit, step, label } = this;
    return html`
      <icon-font
        label="减少"
        class=${value - step < minimum ? 'end' : ''}
        .icon=${reduceIcon}
        @click=${() => this.setEditorValue(value - step)}
      ></icon-font>
      <input
        inputmode="numeric"
        maxlength=${MOST_DIGITS}
        aria-label=${label}
        .value=${live(String(value))}
        @input=${this.type}
        @change=${this.endTyping}
      />
      <icon-font
        label="增加"
        class=${value + step > limit.pieces ? 'end' : ''}
        .icon=${addRoundIcon}
        @click=${() => this.choose(value + step)}
      ></icon-font>
    `;
  }

  /** Gives whether the number lies within the limits; else nothing changes. */
  setEditorValue(value: number): boolean {
    if (value < this.minimum || value > this.limit.pieces) return false;
    this.value = value;
    this.dispatchEvent(new CustomEvent<number>('value-change', { detail: value }));
    return true;
  }

  /** Sets what the user asks for, or tells them why not. */
  private choose(value: number): void {
    const { pieces, message } = this.limit;
    if (value > pieces) toast(message);
    else this.setEditorValue(value);
  }

  /** An empty box waits for a digit. */
  private type({ target }: Event): void {
    const typed = readNumber(target as HTMLInputElement);
    if (Number.isNaN(typed) || typed < this.minimum) return;
    this.choose(typed);
    this.requestUpdate();
  }

  private endTyping({ target }: Event): void {
    if (readNumber(target as HTMLInputElement) !== this.value) this.setEditorValue(this.minimum);
    this.requestUpdate();
  }
}
