import { type CSSResultGroup, css, html, LitElement, unsafeCSS } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { ToggleItem } from './ToggleItem';

export type ToggleSelectEvent<Value = unknown> = CustomEvent<{ item: ToggleItem<Value>; index: number }>;

const checkMark = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="#28acff"
  stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"><path d="M20 6 9 17l-5-5"/></svg>`;

/**
 * Lets the user choose one of the ToggleItems in it. A tap fires "toggle-select", also on the chosen one.
 */
@customElement('toggle-list')
export class ToggleList extends LitElement {
  static override styles: CSSResultGroup = css`
    :host {
      display: block;
    }
    ::slotted(*) {
      outline: none;
    }
    ::slotted(:active) {
      opacity: 0.6;
    }
    ::slotted(:focus-visible) {
      outline: 2px solid var(--blue);
      outline-offset: -2px;
    }

    :host([look='rows']) div {
      padding-left: calc(30 * var(--px));
      background: var(--card);
    }
    :host([look='rows']) ::slotted(*) {
      display: flex;
      align-items: center;
      box-sizing: border-box;
      min-height: calc(104 * var(--px));
      padding-right: calc(100 * var(--px));
      font-size: calc(30 * var(--px));
      background: no-repeat right calc(30 * var(--px)) center / calc(40 * var(--px));
    }
    :host([look='rows']) ::slotted(:not(:first-child)) {
      border-top: var(--hairline) solid var(--line);
    }
    :host([look='rows']) ::slotted([selected]) {
      background-image: url('data:image/svg+xml,${unsafeCSS(encodeURIComponent(checkMark))}');
    }

    :host([look='chips']) div,
    :host([look='buttons']) div {
      display: flex;
      flex-wrap: wrap;
      gap: calc(20 * var(--px));
    }
    :host([look='buttons']) div {
      display: grid;
      grid-template-columns: repeat(var(--columns, 3), minmax(0, 1fr));
    }
    :host([look='chips']) ::slotted(*),
    :host([look='buttons']) ::slotted(*) {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      box-sizing: border-box;
      min-height: calc(80 * var(--px));
      padding: calc(10 * var(--px)) calc(32 * var(--px));
      border: 1px solid transparent;
      border-radius: calc(12 * var(--px));
      text-align: center;
      background: var(--page);
    }
    :host([look='buttons']) ::slotted(*) {
      min-height: calc(120 * var(--px));
      padding: calc(10 * var(--px));
      border-color: var(--line);
      background: var(--card);
    }
    :host([look='chips']) ::slotted([selected]),
    :host([look='buttons']) ::slotted([selected]) {
      color: var(--dark-blue);
      border-color: var(--blue);
      background: var(--pale-blue);
    }
  `;

  /** What is chosen here, for a screen reader. */
  @property() label = '';
  /** Without one the items keep their own. */
  @property({ reflect: true }) look?: 'rows' | 'chips' | 'buttons';

  private get items(): ToggleItem[] {
    return [...this.querySelectorAll('*')].filter((element) => element instanceof ToggleItem);
  }

  override render() {
    return html`<div role="radiogroup" aria-label=${this.label} @click=${this.tap} @keydown=${this.press}>
      <slot></slot>
    </div>`;
  }

  /** Chooses the item as a tap would. */
  selectToggleItem(item: ToggleItem): void {
    const { items } = this;
    for (const other of items) other.selected = other === item;
    const detail = { item, index: items.indexOf(item) };
    this.dispatchEvent(new CustomEvent('toggle-select', { detail }) satisfies ToggleSelectEvent);
  }

  unselectAll(): void {
    for (const item of this.items) item.selected = false;
  }

  private tap(event: Event): void {
    const item = event.composedPath().find((element) => element instanceof ToggleItem);
    if (item) this.selectToggleItem(item);
  }

  private press(event: KeyboardEvent): void {
    if (!(event.target instanceof ToggleItem) || (event.key !== 'Enter' && event.key !== ' ')) return;
    event.preventDefault();
    this.tap(event);
  }
}
