/*
 * A scrolling column in which position and value stand for each other: row index times row height
 * is the scroll offset. The wheel never sets its own value. A scroll or a tap only fires "choose";
 * the owner answers by setting value or choices, and the wheel then scrolls to match.
 */
import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property } from 'lit/decorators.js';

export interface Choice {
  value: string;
  label: string;
}

/**
 * Height of a row in pixels. The styles and both conversions between offset and index use it, so
 * they stay in step.
 */
const ROW = 40;

/** One wheel of a picker: the choice in its middle counts. Fires "choose" with the value. */
@customElement('phone-wheel')
export class PhoneWheel extends LitElement {
  /**
   * Five rows are visible. The margins of two rows before the first and after the last option let
   * these reach the middle as well.
   */
  static override styles = css`
    :host {
      flex: 1;
      min-width: 0;
    }
    [role='listbox'] {
      height: ${ROW * 5}px;
      overflow-y: auto;
      scroll-snap-type: y mandatory;
      scrollbar-width: none;
      mask: linear-gradient(transparent, #000 45% 55%, transparent);
    }
    [role='option'] {
      height: ${ROW}px;
      overflow: hidden;
      line-height: ${ROW}px;
      text-align: center;
      text-overflow: ellipsis;
      white-space: nowrap;
      scroll-snap-align: center;
      cursor: pointer;
    }
    [role='option']:first-child {
      margin-top: ${ROW * 2}px;
    }
    [role='option']:last-child {
      margin-bottom: ${ROW * 2}px;
    }
  `;

  @property({ attribute: false }) label = '';
  @property({ attribute: false }) choices: Choice[] = [];
  @property({ attribute: false }) value = '';

  override render() {
    return html`
      <div role="listbox" aria-label=${this.label} @scrollend=${this.read}>
        ${this.choices.map(
          ({ value, label }) => html`
            <div role="option" aria-selected=${value === this.value} @click=${() => this.choose(value)}>${label}</div>
          `,
        )}
      </div>
    `;
  }

  protected override updated(changed: PropertyValues<this>): void {
    if (!changed.has('value') && !changed.has('choices')) return;
    // New choices also need this, since the same value may now sit in another row. A value that is
    // not among them gives -1, and the browser clamps the offset of -40 to 0, the first row.
    this.list.scrollTop = this.choices.findIndex(({ value }) => value === this.value) * ROW;
  }

  private get list(): HTMLElement {
    return this.renderRoot.querySelector('[role=listbox]')!;
  }

  /**
   * Rounds to the nearest row: an offset of 85 gives 85 / 40 = 2.125, so index 2. There must be at
   * least one choice.
   */
  private read(): void {
    this.choose(this.choices[Math.round(this.list.scrollTop / ROW)]!.value);
  }

  /**
   * Staying silent on an unchanged value ends the cycle: the scroll made in updated() also ends in
   * a scrollend, which reads the value already set.
   */
  private choose(value: string): void {
    if (value !== this.value) this.dispatchEvent(new CustomEvent('choose', { detail: value }));
  }
}
