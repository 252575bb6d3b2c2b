import { html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';
import { addRoundIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import { PreOrderEvent } from './PreOrderEvent';

/** Stands where an order has no address yet. A tap asks for a new one. */
@customElement('no-default-addr-info-display')
export class NoDefaultAddrInfoDisplay extends LitElement {
  private readonly add = () => this.dispatchEvent(new PreOrderEvent('ADD_ADDR'));

  override render() {
    return html`<list-row .icon=${addRoundIcon} label="新增收货地址" arrow @click=${this.add}></list-row>`;
  }
}
