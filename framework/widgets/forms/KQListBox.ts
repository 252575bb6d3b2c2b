import { css, html } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { toast } from '../../runtime/toast';
import '../dialogs/PopupWindow';
import type { PopupWindow } from '../dialogs/PopupWindow';
import '../lists/ListRow';
import { rowStyles } from '../lists/rowStyles';
import { citySkin } from '../styles/citySkin';
import { AskedPart } from './AskedPart';
import './ToggleItem';
import './ToggleList';
import type { ToggleSelectEvent } from './ToggleList';

interface ListOption {
  id: string;
  name: string;
}

/** A row with one of many options, which the city names. A tap shows them all. At first none is chosen. */
@customElement('kq-list-box')
export class KQListBox extends AskedPart<readonly ListOption[]> {
  static override styles = [
    citySkin,
    rowStyles,
    css`
      /* The line between the rows lies over this one. */
      :host::before {
        z-index: 1;
      }
      list-row {
        flex: 1;
        min-width: 0;
      }
    `,
  ];

  @property() label = '';
  /** What the row says before anything is chosen, and a form that is sent off so. */
  @property() wanted = '';
  @property({ attribute: false }) chosen?: ListOption;

  @query('popup-window') private popup!: PopupWindow;

  override isRight(): boolean {
    if (!this.chosen) toast(this.wanted);
    return Boolean(this.chosen);
  }

  private readonly choose = ({ detail }: ToggleSelectEvent<ListOption>) => {
    this.chosen = detail.item.value;
    this.popup.hideOverlay();
  };

  protected override renderAnswer(options: readonly ListOption[]) {
    return html`<toggle-list look="rows" label=${this.label} @toggle-select=${this.choose}>
      ${options.map(
        (option) =>
          html`<toggle-item .value=${option} .selected=${option.id === this.chosen?.id}>${option.name}</toggle-item>`,
      )}
    </toggle-list>`;
  }

  override render() {
    return html`
      <list-row
        arrow
        label=${this.label}
        value=${this.chosen?.name ?? this.wanted}
        @click=${() => this.popup.showOverlay()}
      ></list-row>
      <popup-window label=${this.label} maskTapHides>${super.render()}</popup-window>
    `;
  }
}
