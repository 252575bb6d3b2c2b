import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import { fire } from '../../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../../framework/runtime/events';
import '../../../framework/widgets/buttons/KQBackArrow';
import './SearchBox';
import { statusBarRoom } from '../host/statusBarRoom';
import type { SearchBox } from './SearchBox';

/** The search field, which stays in sight, with the way back of a modal page and short texts to the user. */
@customElement('search-header')
export class SearchHeader extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = css`
    :host {
      position: sticky;
      z-index: 10;
      top: 0;
      display: block;
      padding: calc(20 * var(--px)) calc(30 * var(--px));
      background: var(--page);
    }
    .field {
      display: flex;
      align-items: center;
    }
    kq-back-arrow {
      margin-left: calc(-20 * var(--px));
    }
    search-box {
      flex: 1;
      min-width: 0;
    }
    /* Between the field and the first heading: no row moves away from under a finger. */
    p {
      position: absolute;
      top: calc(100% - 18 * var(--px));
      right: 0;
      left: 0;
      margin: 0;
      font-size: calc(26 * var(--px));
      line-height: calc(36 * var(--px));
      text-align: center;
      color: var(--warning);
      background: var(--page);
      animation: appear 0.2s;
    }
    @keyframes appear {
      from {
        opacity: 0;
      }
    }
  `;

  @property() placeholder = '';
  @property() text = '';
  @property({ type: Boolean }) modal = false;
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
      ${this.notice && html`<p role="alert">${this.notice}</p>`}
    `;
  }
}
