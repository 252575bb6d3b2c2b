import { html, LitElement } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import type { KQPayType } from '../../contract/payTypes';
import { getPaymentSupportList, type Payment } from '../../framework/runtime/phone/payment';
import { toast } from '../../framework/runtime/toast';
import './AbsPayChooseUI';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';

/** Lets the user choose how to pay. "pay-select" carries the pay type; until then none is selected. */
@customElement('city-pay-choose-module')
export class CityPayChooseModule extends LitElement {
  /** What the page offers itself, above the channels that the phone supports. */
  @property({ attribute: false }) own: KQPayType[] = [];
  /** Leaves the phone's channels out. */
  @property({ type: Boolean }) ownOnly = false;
  @property() selected?: KQPayType;

  @state() private channels: Payment[] = [];

  override firstUpdated(): void {
    this.load();
  }

  private async load(): Promise<void> {
    this.channels = await getPaymentSupportList();
  }

  /** Tells the user when a form is sent off without a choice. */
  isRight(): boolean {
    if (this.selected) return true;
    toast('请选择支付方式');
    // The phone may not have answered at first.
    if (!this.channels.length) this.load();
    return false;
  }

  private readonly select = ({ detail }: ToggleSelectEvent<KQPayType>) => {
    this.selected = detail.item.value;
    this.dispatchEvent(new CustomEvent<KQPayType>('pay-select', { detail: this.selected }));
  };

  override render() {
    const types = this.ownOnly ? this.own : [...this.own, ...this.channels];
    return html`<toggle-list label="支付方式" @toggle-select=${this.select}>
      ${types.map(
        (type) =>
          html`<abs-pay-choose-ui .value=${type} .selected=${type === this.selected}></abs-pay-choose-ui>`,
      )}
    </toggle-list>`;
  }
}
