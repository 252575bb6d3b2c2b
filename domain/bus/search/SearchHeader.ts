import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import { fire } from '../../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../../framework/runtime/events';
import '../../../framework/widgets/buttons/KQBackArrow';
import { appear } from '../../../framework/widgets/styles/appear';
import './SearchBox';
import { statusBarRoom } from '../host/statusBarRoom';
import type { SearchBox } from './SearchBox';

/** The search field, which stays in sight, with the way back of a modal page and short texts to the user. */
@customElement('search-header')
export class SearchHeader extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    appear,
    css`
      /* As high as the shell's title bar, which it stands for on a modal page. */
      :host {
        position: sticky;
        z-index: 10;
        top: 0;
        display: block;
        outline: none;
        padding: 0 calc(30 * var(--px));
        background: var(--card);
        box-shadow: 0 var(--hairline) 0 var(--line);
      }
      :host([modal]) {
        padding-left: 4px;
      }
      .field {
        display: flex;
        align-items: center;
        height: 44px;
      }
      kq-back-arrow {
        margin: 0 calc(20px - 40 * var(--px));
        font-size: 24px;
      }
      search-box {
        flex: 1;
        min-width: 0;
      }
      /* Between the field and the first heading: no row moves away from under a finger. */
      p {
        position: absolute;
        top: 100%;
        right: 0;
        left: 0;
        margin: 0;
        font-size: calc(26 * var(--px));
        line-height: calc(40 * var(--px));
        text-align: center;
        color: var(--text-second);
        background: var(--page);
      }
      [role="alert"] {
        color: var(--dark-red);
        animation-delay: 0s;
      }
    `,
  ];

  @property() placeholder = '';
  @property() text = '';
  @property({ type: Boolean, reflect: true }) modal = false;
  /** The answer is on its way. */
  @property({ type: Boolean }) waiting = false;
  @state() private notice = '';
  private noticeEnd?: ReturnType<typeof setTimeout>;

  @query('search-box') private box!: SearchBox;

  /** Opens the keyboard. */
  async focusField(): Promise<void> {
    await this.updateComplete;
    await this.box.updateComplete;
    this.box.focus();
  }

  /** Says something where the keyboard doesn't cover it; an empty text ends it early. */
  showNotice(text: string): void {
    this.notice = text;
    clearTimeout(this.noticeEnd);
    if (text) this.noticeEnd = setTimeout(() => this.showNotice(''), 5000);
  }

  private renderNotice() {
    if (this.notice) return html`<p class="appear" role="alert">${this.notice}</p>`;
    return this.waiting ? html`<p class="appear" role="status">正在加载...</p>` : nothing;
  }

  private renderWayBack() {
    return html`<kq-back-arrow @click=${() => fire(new ModuleBackEvent())}></kq-back-arrow>`;
  }

  override render() {
    return html`
      ${this.modal ? html`<div style="height: ${statusBarRoom()}"></div>` : nothing}
      <div class="field">
        ${this.modal ? this.renderWayBack() : nothing}
        <search-box placeholder=${this.placeholder} .text=${this.text}></search-box>
      </div>
      ${this.renderNotice()}
    `;
  }
}
