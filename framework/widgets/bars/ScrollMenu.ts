import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import type { MenuBean } from '../../runtime/phone/titleBar';
import './JRollPanel';
import { tapStyles } from '../styles/tapStyles';

/** A row of choices that scrolls sideways when they are many. "menu-select" carries the item that was tapped. */
@customElement('scroll-menu')
export class ScrollMenu extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
        background: var(--card);
        border-bottom: var(--hairline) solid var(--line);
      }
      nav {
        display: flex;
        width: max-content;
        padding: 0 calc(10 * var(--px));
      }
      button {
        position: relative;
        padding: calc(20 * var(--px));
        line-height: calc(48 * var(--px));
        color: var(--text-second);
      }
      [aria-current='true'] {
        color: var(--dark-blue);
      }
      [aria-current='true']::after {
        content: '';
        position: absolute;
        bottom: calc(6 * var(--px));
        left: calc(50% - 20 * var(--px));
        width: calc(40 * var(--px));
        height: calc(6 * var(--px));
        border-radius: calc(3 * var(--px));
        background: var(--blue);
      }
    `,
  ];

  @property({ attribute: false }) items: MenuBean[] = [];
  /** The id of the current item: the first one's until somebody chooses. */
  @property() selected?: MenuBean['id'];

  @query('[aria-current="true"]') private current?: HTMLElement;

  private select(item: MenuBean) {
    this.selected = item.id;
    this.dispatchEvent(new CustomEvent<MenuBean>('menu-select', { detail: item }));
  }

  override updated(changed: PropertyValues<this>) {
    if (!changed.has('selected') || !this.current) return;
    const panel = this.renderRoot.querySelector('j-roll-panel')!;
    const { offsetLeft, offsetWidth } = this.current;
    panel.scrollTo({ left: offsetLeft + offsetWidth / 2 - panel.clientWidth / 2, behavior: 'smooth' });
  }

  override render() {
    const selected = this.selected ?? this.items[0]?.id;
    return html`<j-roll-panel>
      <nav>
        ${this.items.map(
          (item) =>
            html`<button aria-current=${item.id === selected} @click=${() => this.select(item)}>
              ${item.text}
            </button>`,
        )}
      </nav>
    </j-roll-panel>`;
  }
}
