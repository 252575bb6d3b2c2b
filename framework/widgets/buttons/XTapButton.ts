import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { tapStyles } from '../styles/tapStyles';
import { turn } from '../styles/turn';

/** A button with a text. */
@customElement('x-tap-button')
export class XTapButton extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    tapStyles,
    turn,
    css`
      :host {
        display: block;
      }
      button {
        display: flex;
        align-items: center;
        justify-content: center;
        width: 100%;
        min-height: calc(90 * var(--px));
        font-size: calc(32 * var(--px));
        white-space: nowrap;
      }
      .face {
        box-sizing: border-box;
        display: flex;
        align-items: center;
        justify-content: center;
        width: 100%;
        height: calc(90 * var(--px));
        padding: 0 calc(40 * var(--px));
        border-radius: calc(45 * var(--px));
        color: #fff;
        background: var(--dark-blue);
      }
      button:focus-visible {
        border-radius: calc(45 * var(--px));
        outline-offset: 2px;
      }

      :host([kind='strong']) .face {
        background: var(--dark-red);
      }
      :host([kind='outline']) .face {
        color: var(--dark-blue);
        background: var(--card);
        border: var(--hairline) solid;
      }
      :host([kind='plain']) .face {
        color: var(--text);
        background: var(--card);
        border: var(--hairline) solid var(--sign-off);
      }
      :host([kind='text']) .face {
        color: var(--dark-blue);
        background: none;
      }
      :host([kind='bar']) button {
        min-height: 44px;
        font-size: 15px;
      }
      :host([kind='bar']) .face {
        height: 44px;
        padding: 0 8px;
        color: var(--text);
        background: none;
      }

      :host([small]) {
        display: inline-block;
        vertical-align: middle;
      }
      :host([small]) button {
        min-height: calc(80 * var(--px));
        font-size: calc(26 * var(--px));
      }
      :host([small]) .face {
        height: calc(60 * var(--px));
        padding: 0 calc(28 * var(--px));
      }

      :host([stretched]) button::after {
        content: '';
        position: absolute;
        inset: 0;
      }

      :host([disabled]) .face {
        opacity: 0.4;
      }
      /* The sign takes no room: it stands in the padding, and the button stays as wide as it is. */
      .turn::before {
        margin: 0 0.3em 0 -1.1em;
        font-size: 0.85em;
      }
      /* A small one has none to spare there: the sign takes the place of the text. */
      :host([small]) .turn {
        -webkit-text-fill-color: transparent;
      }
      :host([small]) .turn::before {
        position: absolute;
        margin: 0;
      }
    `,
  ];

  /**
   * "main" is for what the user does next, paying included: one a screen. "strong" cannot be undone. "bar" stands in a
   * title bar.
   */
  @property({ reflect: true }) kind: 'main' | 'strong' | 'outline' | 'plain' | 'text' | 'bar' = 'main';
  /** For a button in a row or a card. */
  @property({ type: Boolean, reflect: true }) small = false;
  /** Takes the taps on the whole card around it, which has a position. */
  @property({ type: Boolean, reflect: true }) stretched = false;
  @property({ type: Boolean, reflect: true }) disabled = false;
  /** Waits for an answer; taps do not count meanwhile. */
  @property({ type: Boolean, reflect: true }) busy = false;
  /** What a tap does. The button is busy until that has ended, however it ends. */
  @property({ attribute: false }) act?: () => unknown;

  constructor() {
    super();
    this.addEventListener('click', this.tap);
  }

  /** Does what a tap does. Ends with the work. */
  async tap(): Promise<void> {
    const work = this.disabled || this.busy ? undefined : this.act?.();
    if (!(work instanceof Promise)) return;
    this.busy = true;
    try {
      await work;
    } finally {
      this.busy = false;
    }
  }

  private holdTap(event: Event): void {
    if (this.busy) event.stopPropagation();
  }

  /** A key that is held down is one tap. */
  private holdKey(event: KeyboardEvent): void {
    if (event.repeat && event.key === 'Enter') event.preventDefault();
  }

  override render() {
    // One that is only busy keeps the focus, and the page still hears that somebody taps it.
    return html`<button
      ?disabled=${this.disabled}
      aria-disabled=${this.disabled || this.busy}
      aria-busy=${this.busy}
      @click=${this.holdTap}
      @keydown=${this.holdKey}
    >
      <span class="face ${this.busy ? 'turn' : ''}"><slot></slot></span>
    </button>`;
  }
}
