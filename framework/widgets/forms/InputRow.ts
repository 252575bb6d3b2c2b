import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import { toast } from '../../runtime/toast';

import '../icons/IconFont';
import { failIcon } from '../icons/icons';
import { rowStyles } from '../lists/rowStyles';
import { fieldStyles } from '../styles/fieldStyles';

/**
 * A row to type in, with a button that clears it. "input" tells of every change. What belongs to the row, such as
 * the button that asks for a code, goes into its content.
 */
@customElement('input-row')
export class InputRow extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    rowStyles,
    fieldStyles,
    css`
      /* Four characters, in letters that grow with the phone's: unlike an em. */
      .label {
        min-width: 7.5ch;
      }
      input,
      textarea {
        box-sizing: border-box;
        flex: 1;
        min-width: 0;
        margin: 0;
        padding: 0;
        border: none;
        outline: none;
        resize: none;
        font: inherit;
        color: inherit;
        background: none;
        caret-color: var(--blue);
      }
      input {
        height: calc(100 * var(--px));
      }
      textarea {
        align-self: flex-start;
        padding: calc(30 * var(--px)) 0;
      }
      .long > :not(textarea) {
        align-self: flex-start;
        margin-top: calc(30 * var(--px));
      }
      /* Beside the first line. */
      .long > .clear {
        margin-top: calc(12 * var(--px));
      }
      ::placeholder {
        color: var(--text-hint);
      }
      .clear {
        margin: 0 calc(-23 * var(--px));
        color: var(--sign-off);
        font-size: calc(34 * var(--px));
      }
      :host([counted]) {
        flex-direction: column;
        align-items: stretch;
      }
      .left {
        padding: 0 calc(30 * var(--px)) calc(24 * var(--px));
        text-align: right;
        font-size: calc(24 * var(--px));
        color: var(--text-hint);
      }
    `,
  ];

  @property({ attribute: false }) icon?: IconNode;
  @property() label = '';
  @property() placeholder = '';
  @property() type: 'text' | 'tel' | 'email' | 'password' = 'text';
  @property({ type: Number }) maxlength?: number;
  /** Says how many characters are left. */
  @property({ type: Boolean, reflect: true }) counted = false;
  /** What the browser may fill in, such as "one-time-code". */
  @property() autocomplete = 'off';
  /** Above 1 for a longer text. */
  @property({ type: Number }) lines = 1;
  /** As typed. */
  @property() value = '';
  /** Says what is wrong with the text; nothing when it is right. */
  @property({ attribute: false }) check?: (text: string) => string | undefined;

  @query('input, textarea') protected box!: HTMLInputElement;

  /** Without the blanks around it; a password as it was typed. */
  get text(): string {
    return this.type === 'password' ? this.value : this.value.trim();
  }

  /** Tells the user what is wrong with the text, if anything. */
  isRight(): boolean {
    const fault = this.check?.(this.text);
    if (!fault) return true;
    toast(fault);
    this.box.focus();
    return false;
  }

  private clear() {
    this.box.value = '';
    this.box.dispatchEvent(new InputEvent('input', { bubbles: true, composed: true }));
    this.box.focus();
  }

  private readonly take = () => {
    // While an input method is at work the box holds more than its limit, which may then cut an emoji in half.
    this.value = this.box.value.slice(0, this.maxlength).replace(/[\ud800-\udbff]$/, '');
  };

  private renderBox() {
    const name = this.label || this.placeholder;
    const { maxlength = nothing, placeholder, value } = this;
    return this.lines > 1
      ? html`<textarea
          rows=${this.lines}
          aria-label=${name}
          placeholder=${placeholder}
          maxlength=${maxlength}
          .value=${value}
          @input=${this.take}
        ></textarea>`
      : html`<input
          part="box"
          type=${this.type}
          aria-label=${name}
          placeholder=${placeholder}
          maxlength=${maxlength}
          autocomplete=${this.autocomplete}
          enterkeyhint=${this.enterKeyHint || nothing}
          inputmode=${this.inputMode || nothing}
          .value=${value}
          @input=${this.take}
        />`;
  }

  /** What a kind of row brings along at its end, unless a page puts something else there. */
  protected renderEnd(): unknown {
    return nothing;
  }

  override render() {
    return html`<div class="row ${this.lines > 1 ? 'long' : ''}" part="row">
      ${this.icon && html`<icon-font class="icon" .icon=${this.icon}></icon-font>`}
      ${this.label && html`<span class="label">${this.label}</span>`}
      ${this.renderBox()}
      ${
        this.value.trim() &&
        html`<icon-font
          class="clear"
          solid
          label="清空"
          .icon=${failIcon}
          @mousedown=${(event: Event) => event.preventDefault()}
          @click=${this.clear}
        ></icon-font>`
      }
        <slot>${this.renderEnd()}</slot>
      </div>
      ${this.counted ? html`<div class="left">还可输入${this.maxlength! - this.value.length}字</div>` : ''}`;
  }
}
