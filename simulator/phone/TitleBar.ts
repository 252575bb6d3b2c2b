/*
 * Lays out a heading between a left place and a row of menu buttons, all from properties that its
 * user sets. The left place holds either an item given for it or the back arrow, and both report
 * through goBack; items on the right each send themselves along with their event. The bar does
 * nothing more on a tap, so what follows is up to the listeners.
 */
import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { icon, iconLabel } from './icons';

/** An item of the title bar, as pages name its parts. */
export interface MenuItem {
  menuid: number | string;
  menutext?: string;
  menuicon?: string;
  /** The page's function that hears of a tap, where it is not `onMenuSelect`. */
  jsCallback?: string;
}

/** The phone's title bar. Fires "back", and "menu" with the item that was tapped. */
@customElement('title-bar')
export class TitleBar extends LitElement {
  static override styles = css`
    :host {
      display: grid;
      grid-template-columns: minmax(max-content, 1fr) minmax(0, auto) minmax(max-content, 1fr);
      height: 44px;
      padding: 0 4px;
      font-size: 15px;
    }
    h1 {
      grid-area: 1 / 2;
      margin: 0;
      overflow: hidden;
      font-size: 17px;
      font-weight: 600;
      line-height: 44px;
      text-align: center;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    div {
      display: flex;
    }
    div:last-child {
      min-width: 8px;
      justify-content: flex-end;
    }
    button {
      display: flex;
      align-items: center;
      min-width: 40px;
      height: 44px;
      padding: 0 8px;
      border: 0;
      font: inherit;
      color: inherit;
      white-space: nowrap;
      background: none;
      cursor: pointer;
    }
    button:active {
      opacity: 0.5;
    }
  `;

  @property({ attribute: false }) heading = '';
  @property({ attribute: false }) canGoBack = true;
  /** Stands in the place of the back button. */
  @property({ attribute: false }) left?: MenuItem;
  /**
   * Set a new array to change the items; Lit compares by identity and would not notice a push.
   */
  @property({ attribute: false }) right: MenuItem[] = [];
  /**
   * Empty leaves the colour declaration without a value, so the buttons inherit the bar's colour.
   */
  @property({ attribute: false }) backColour = '';
  @property({ attribute: false }) menuColour = '';

  override render() {
    return html`
      <h1>${this.heading}</h1>
      <div style="color:${this.backColour}">${this.left ? this.leftItem(this.left) : this.backButton()}</div>
      <div style="color:${this.menuColour}">${this.right.map((item) => this.rightItem(item))}</div>
    `;
  }

  private backButton() {
    if (!this.canGoBack) return nothing;
    return html`<button aria-label="返回" @click=${this.goBack}>${icon('back')}</button>`;
  }

  private leftItem(item: MenuItem) {
    // An item with neither text nor icon empties the place, even when canGoBack is true.
    if (!item.menutext && !item.menuicon) return nothing;
    return html`<button aria-label=${labelOf(item)} @click=${this.goBack}>${lookOf(item)}</button>`;
  }

  private rightItem(item: MenuItem) {
    const select = () => this.dispatchEvent(new CustomEvent('menu', { detail: item }));
    return html`<button aria-label=${labelOf(item)} @click=${select}>${lookOf(item)}</button>`;
  }

  private goBack() {
    this.dispatchEvent(new Event('back'));
  }
}

/**
 * Text wins for the label but the icon wins for the look: an item with both shows its picture and
 * is read out by its text.
 */
const labelOf = ({ menutext, menuicon = '' }: MenuItem) => menutext || iconLabel(menuicon);
const lookOf = ({ menutext, menuicon }: MenuItem) => (menuicon ? icon(menuicon) : menutext);
