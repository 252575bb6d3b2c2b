import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { toast } from '../../runtime/toast';
import { rowStyles } from '../lists/rowStyles';
import './ToggleItem';
import './ToggleList';
import type { ToggleSelectEvent } from './ToggleList';

/** Carries the value that the user has chosen. */
export type ChooseEvent<Value> = CustomEvent<Value>;

/** A row in which one of a few options is chosen. A tap fires "choose". */
@customElement('choose-module')
export class ChooseModule<Value> extends LitElement {
  static override styles = [
    rowStyles,
    css`
      .row {
        align-items: flex-start;
        padding-block: calc(20 * var(--px));
      }
      .label {
        min-width: 9.2ch;
        line-height: calc(80 * var(--px));
      }
      toggle-list {
        flex: 1;
        min-width: 0;
        font-size: calc(28 * var(--px));
      }
      toggle-item {
        padding: 0 calc(24 * var(--px));
      }
    `,
  ];

  @property() label = '';
  @property({ attribute: false }) options: readonly (readonly [Value, string])[] = [];
  @property({ attribute: false }) chosen?: Value;
  /** What a form says that is sent off without a choice. */
  @property() wanted = '';

  isRight(): boolean {
    const isMissing = this.chosen === undefined && Boolean(this.wanted);
    if (isMissing) toast(this.wanted);
    return !isMissing;
  }

  private readonly choose = ({ detail }: ToggleSelectEvent<Value>) => {
    this.chosen = detail.item.value;
    this.dispatchEvent(new CustomEvent('choose', { detail: this.chosen }) satisfies ChooseEvent<Value>);
  };

  override render() {
    return html`<div class="row">
      <span class="label">${this.label}</span>
      <toggle-list look="chips" label=${this.label} @toggle-select=${this.choose}>
        ${this.options.map(
          ([value, name]) =>
            html`<toggle-item .value=${value} .selected=${value === this.chosen}>${name}</toggle-item>`,
        )}
      </toggle-list>
    </div>`;
  }
}
