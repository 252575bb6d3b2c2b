/*
 * Draws the time beside fixed signs for reception and battery, and keeps it current with an
 * interval that runs while the element is in the document.
 */
import { css, html, LitElement } from 'lit';
import { customElement, state } from 'lit/decorators.js';

/** The strip above every screen: the time, reception and battery, in the colour of what lies below. */
@customElement('status-bar')
export class StatusBar extends LitElement {
  static override styles = css`
    :host {
      display: flex;
      flex: none;
      align-items: center;
      justify-content: space-between;
      height: 40px;
      padding: 0 22px;
      font-size: 14px;
      font-weight: 600;
      font-variant-numeric: tabular-nums;
    }
    svg {
      display: block;
    }
  `;

  @state() private time = '';
  private timer = 0;

  override connectedCallback(): void {
    super.connectedCallback();
    const tell = () => {
      this.time = new Date().toLocaleTimeString('zh-CN', { hour: '2-digit', minute: '2-digit' });
    };
    // Fills in the time at once; the interval alone would leave it blank for the first ten
    // seconds.
    tell();
    // A new minute shows about ten seconds late at worst.
    this.timer = window.setInterval(tell, 10_000);
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    // Connecting again starts a new interval, so one left running here would never be cleared.
    clearInterval(this.timer);
  }

  override render() {
    return html`
      <span>${this.time}</span>
      <svg viewBox="0 0 46 12" width="46" height="12" fill="currentColor" aria-hidden="true">
        <path d="M0 8h3v4H0zM4.5 5.5h3V12h-3zM9 3h3v9H9zM13.5 0h3v12h-3z" />
        <rect x="22.5" y=".5" width="20" height="11" rx="3" fill="none" stroke="currentColor" opacity=".5" />
        <rect x="24" y="2" width="14" height="8" rx="1.5" />
        <path d="M44 4v4a2 2 0 0 0 0-4z" opacity=".5" />
      </svg>
    `;
  }
}
