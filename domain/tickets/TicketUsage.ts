import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { PLAIN_TAGS, sanitizeMarkup } from '../../framework/widgets/texts/sanitizeMarkup';

/** How something is used that one holds, in the city's words. */
@customElement('ticket-usage')
export class TicketUsage extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    section {
      padding: calc(30 * var(--px));
      overflow-wrap: anywhere;
    }
    h2 {
      margin: 0 0 calc(16 * var(--px));
      font-size: calc(28 * var(--px));
      font-weight: 500;
    }
    div {
      font-size: calc(26 * var(--px));
      color: var(--text-second);
    }
    p {
      margin: 0 0 calc(10 * var(--px));
    }
  `;

  @property() heading = '使用说明';
  /** Only its paragraphs, line breaks and bold words count. */
  @property() markup = '';

  @state() private content?: DocumentFragment;

  override willUpdate(changed: PropertyValues<this>): void {
    if (changed.has('markup')) this.clean();
  }

  private async clean(): Promise<void> {
    const { markup } = this;
    const content = await sanitizeMarkup(markup, undefined, PLAIN_TAGS);
    if (markup === this.markup) this.content = content;
  }

  override render() {
    return html`<section>
      <h2>${this.heading}</h2>
      <div>${this.content}</div>
    </section>`;
  }
}
