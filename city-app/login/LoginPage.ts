import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/bars/SkuTitleBar';
import '../../framework/widgets/buttons/XTapButton';

export interface LoginPageActions {
  back(): void;
  register(): void;
}

/** The title bar of the login page and below it one of its views. */
@customElement('login-page')
export class LoginPage extends LitElement {
  static override styles = css`
    :host {
      display: flex;
      flex-direction: column;
      min-height: 100vh;
    }
    /* Where the password login says what is wrong. No form jumps when the view changes. */
    ::slotted(sms-form) {
      margin-top: calc(50 * var(--px));
    }
  `;

  @property({ attribute: false }) actions!: LoginPageActions;
  @property() heading = '';
  @property({ type: Boolean }) canRegister = false;

  showView(view: HTMLElement): void {
    // The second of two quick taps was meant for the view before.
    if (this.firstElementChild) this.animate({ pointerEvents: ['none', 'none'] }, 400);
    this.replaceChildren(view);
  }

  private readonly back = (event: Event) => {
    event.preventDefault();
    this.actions.back();
  };

  override render() {
    return html`
      <sku-title-bar .heading=${this.heading} @back=${this.back}>
        ${
          this.canRegister
            ? html`<x-tap-button kind="bar" @click=${() => this.actions.register()}>注册</x-tap-button>`
            : nothing
        }
      </sku-title-bar>
      <slot></slot>
    `;
  }
}
