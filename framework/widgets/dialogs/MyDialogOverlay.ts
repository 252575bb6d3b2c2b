import { type CSSResultGroup, css, html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { animationsEnd } from './animationsEnd';

const open = new Set<MyDialogOverlay>();

/** The page behind a dialog does not move. */
function holdPage(): void {
  document.documentElement.style.overflowY = open.size ? 'hidden' : '';
}

/**
 * Lays its content over the page, with a mask around it. It stands in a view, or is made when it is needed and is
 * then in the page only while it is shown. "overlay-hide" tells that it is gone, whatever closed it.
 */
@customElement('my-dialog-overlay')
export class MyDialogOverlay extends LitElement {
  static override styles: CSSResultGroup = css`
    dialog {
      width: 100%;
      height: 100%;
      max-width: none;
      max-height: none;
      margin: 0;
      padding: 0;
      border: none;
      outline: none;
      overflow: hidden;
      color: inherit;
      background: rgb(0 0 0 / 50%);
      opacity: 0;
      transition: opacity 0.22s;
    }
    dialog[open] {
      display: flex;
      align-items: flex-end;
      justify-content: center;
    }
    dialog::backdrop {
      display: none;
    }
    .content {
      width: 100%;
      max-width: calc(750 * var(--px));
      max-height: 88%;
      overflow: auto;
      overscroll-behavior: contain;
      transition: transform 0.22s ease-out;
      /* What it holds takes taps; beside that is the mask. */
      pointer-events: none;
    }
    .content:not([inert]) > *,
    .content:not([inert]) ::slotted(*) {
      pointer-events: auto;
    }
    :host([animation='slide-up']) .content {
      transform: translateY(100%);
    }
    :host([centercontent]) dialog {
      align-items: center;
    }
    :host([centercontent]) .content {
      width: auto;
    }
    dialog.up {
      opacity: 1;
    }
    dialog.up .content {
      transform: none !important;
    }
    @media (prefers-reduced-motion: reduce) {
      dialog,
      .content {
        transition: none;
      }
    }
  `;

  /** What the dialog is about. A screen reader says it first. */
  @property() label = '';
  @property({ reflect: true }) animation: 'slide-up' | 'fade' = 'slide-up';
  /** In the middle of the screen, else at its bottom. */
  @property({ type: Boolean, reflect: true }) centerContent = false;
  @property({ type: Boolean }) maskTapHides = false;
  /** From the end of the show animation to the end of the hide animation. */
  shown = false;
  /** Who has closed it while something was asked for has changed their mind, also when it is open again. */
  timesClosed = 0;

  @query('dialog') private dialog!: HTMLDialogElement;
  @query('.content') private content!: HTMLElement;
  /** The page has the element only because it is shown. */
  private isGuest = false;
  private maskPressed = false;

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    if (!this.hasUpdated) return;
    this.dialog.close();
    this.leave();
  }

  override render() {
    return html`<dialog
      tabindex="-1"
      aria-label=${this.label || nothing}
      @pointerdown=${this.press}
      @pointerup=${this.release}
      @click=${this.tap}
      @cancel=${this.cancel}
      @close=${this.closed}
    >
      <div class="content">${this.renderContent()}</div>
    </dialog>`;
  }

  protected renderContent(): unknown {
    return html`<slot></slot>`;
  }

  async showOverlay(): Promise<void> {
    if (!this.isConnected) {
      document.body.append(this);
      this.isGuest = true;
    }
    await this.updateComplete;
    if (this.dialog.open) return;
    // The second of two quick taps is not meant for what the first has opened.
    this.content.toggleAttribute('inert', true);
    this.dialog.showModal();
    // Else its first button is.
    this.dialog.focus();
    open.add(this);
    holdPage();
    // The transition begins where the style stands now.
    this.dialog.getBoundingClientRect();
    this.dialog.classList.add('up');
    await animationsEnd(this.dialog);
    this.shown = this.dialog.open;
    this.content.toggleAttribute('inert', false);
  }

  showCentered(): Promise<void> {
    this.centerContent = true;
    return this.showOverlay();
  }

  /** Does nothing before the dialog is fully shown. */
  async hideOverlay(): Promise<void> {
    if (!this.shown) return;
    this.content.toggleAttribute('inert', true);
    this.dialog.classList.remove('up');
    await animationsEnd(this.dialog);
    this.dialog.close();
    this.leave();
  }

  private leave(): void {
    if (!open.delete(this)) return;
    holdPage();
    this.dialog.classList.remove('up');
    this.shown = false;
    this.timesClosed++;
    if (this.isGuest) this.remove();
    this.isGuest = false;
    this.dispatchEvent(new Event('overlay-hide'));
  }

  private cancel(event: Event): void {
    event.preventDefault();
    this.hideOverlay();
  }

  /** Browsers may close a dialog by themselves. When they say so it may be open again. */
  private closed(): void {
    if (!this.dialog.open) this.leave();
  }

  private press({ target }: Event): void {
    this.maskPressed = target === this.dialog;
  }

  private release({ target }: Event): void {
    this.maskPressed &&= target === this.dialog;
  }

  private tap({ target }: Event): void {
    if (this.maskPressed && target === this.dialog && this.maskTapHides) this.hideOverlay();
  }
}
