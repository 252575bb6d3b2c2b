import { css, html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';
import { openServiceChat } from '../../domain/service/openServiceChat';
import { callService } from '../../framework/runtime/phone/customerService';
import '../../framework/widgets/icons/IconFont';
import { phoneIcon, serviceIcon } from '../../framework/widgets/icons/icons';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';

const openChat = () => openServiceChat({ title: '订单详情', url: 'shop-app/orderdetail.html' });

/** The ways to the city's service: the chat and the telephone. */
@customElement('order-service-module')
export class OrderServiceModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      div {
        display: flex;
      }
      button {
        display: flex;
        flex: 1;
        align-items: center;
        justify-content: center;
        gap: calc(16 * var(--px));
        min-height: calc(98 * var(--px));
        font-size: calc(30 * var(--px));
      }
      button + button {
        border-left: var(--hairline) solid var(--line);
      }
      icon-font {
        color: var(--blue);
      }
    `,
  ];

  override render() {
    return html`<div>
      <button @click=${openChat}><icon-font .icon=${serviceIcon}></icon-font>在线客服</button>
      <button @click=${callService}><icon-font .icon=${phoneIcon}></icon-font>电话客服</button>
    </div>`;
  }
}
