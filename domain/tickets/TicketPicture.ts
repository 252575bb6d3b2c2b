import { css, html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';
import { textGlobal } from '../../framework/runtime/globals';
import { busIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/pictures/CacheImage';

/** Fetched anew by every page: the operator changes it without a word. */
const opened = Date.now();

/** The operator's picture of a ticket for the bus, and a drawn one where that is missing. */
@customElement('ticket-picture')
export class TicketPicture extends LitElement {
  static override styles = css`
    :host {
      flex: none;
    }
    cache-image {
      display: flex;
      width: calc(150 * var(--px));
      height: calc(100 * var(--px));
      border-radius: calc(8 * var(--px));
      color: #fff;
      background: linear-gradient(135deg, var(--blue), var(--dark-blue));
    }
    cache-image::part(icon) {
      font-size: calc(60 * var(--px));
    }
  `;

  override render() {
    const address = `${textGlobal('staticWebHost')}/qrv/static/electric_ticket/electric_ticket.png?${opened}`;
    return html`<cache-image eager src=${address} .icon=${busIcon}></cache-image>`;
  }
}
