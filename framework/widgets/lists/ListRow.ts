import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import '../icons/IconFont';
import '../buttons/KQRightArrowButton';
import { tapStyles } from '../styles/tapStyles';
import { rowStyles } from './rowStyles';

/**
 * A row of a card: icon, label and value. With an arrow the row is a button. The content stands behind the value;
 * what has a tap of its own goes into the slot "end".
 */
@customElement('list-row')
export class ListRow extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    tapStyles,
    rowStyles,
    css`
      button {
        flex: 1;
        min-width: 0;
      }
      button:active {
        opacity: 1;
      }
      button:active,
      :host([covered]:active) {
        background: var(--page);
      }
      ::slotted(x-tap-button[kind='outline']) {
        margin-right: calc(30 * var(--px));
      }
      :host([covered]) ::slotted([slot='end']) {
        position: absolute;
        inset: 0;
        box-sizing: border-box;
        width: 100%;
        height: 100%;
        opacity: 0;
      }
      .value {
        flex: 1;
        overflow: hidden;
        text-align: right;
        text-overflow: ellipsis;
        white-space: nowrap;
        color: var(--text-second);
      }
      kq-right-arrow-button {
        margin: 0 calc(-10 * var(--px)) 0 calc(-14 * var(--px));
        font-size: calc(36 * var(--px));
        color: var(--sign-off);
      }

      /* A label by itself needs no room for a value. */
      :host(:empty:not([value])) .label {
        flex: initial;
        max-width: none;
      }

      :host([compact]) .row {
        box-sizing: content-box;
        min-height: calc(60 * var(--px));
      }
      :host([compact]:not(:first-child))::before {
        border: none;
      }
      :host([compact]:first-child) .row {
        padding-top: calc(20 * var(--px));
      }
      :host([compact]:last-child) .row {
        padding-bottom: calc(20 * var(--px));
      }
      :host([compact]) .label {
        color: var(--text-second);
      }
      :host([compact]) .value {
        color: var(--text);
      }
    `,
  ];

  @property({ attribute: false }) icon?: IconNode;
  @property() label = '';
  @property() value = '';
  @property({ type: Boolean }) arrow = false;
  /** What stands in the slot "end" lies over the row unseen and takes its taps: the browser's own field for a date. */
  @property({ type: Boolean, reflect: true }) covered = false;
  /** For the many lines of a record: low, the value stronger than the label. */
  @property({ type: Boolean, reflect: true }) compact = false;

  override render() {
    const content = html`<span class="row">
      ${this.icon && html`<icon-font class="icon" .icon=${this.icon}></icon-font>`}
      <span class="label">${this.label}</span>
      <span class="value">${this.value}<slot></slot></span>
      ${this.arrow ? html`<kq-right-arrow-button></kq-right-arrow-button>` : ''}
    </span>`;
    return html`${this.arrow && !this.covered ? html`<button>${content}</button>` : content}<slot name="end"></slot>`;
  }
}
