import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/SkuTitleBar';
import '../../framework/widgets/XTapButton';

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
    }
    /* The phone keeps its status bar free, unless it says otherwise. */
    sku-title-bar {
      padding-top: env(safe-area-inset-top, 0px);
    }
    /* Where the password login says what is wrong. No form jumps when the view changes. */
    ::slotted(sms-form) {
      margin-top: calc(50 * var(--px));
    }
  `;

  @property({ attribute: false }) actions!: LoginPageActions;
  @property() heading = '';
  @property({ type: Boolean }) canRegister = false;

  private height = 0;

  /** Never shrinks: what stands at the bottom must not jump up when the keyboard takes half the window. */
  private readonly fillScreen = () => {
    this.height = Math.max(this.height, innerHeight);
    this.style.minHeight = `${this.height}px`;
  };

  override connectedCallback(): void {
    super.connectedCallback();
    addEventListener('resize', this.fillScreen);
    this.fillScreen();
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    removeEventListener('resize', this.fillScreen);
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
            ? html`<x-tap-button small kind="text" @click=${() => this.actions.register()}>注册</x-tap-button>`
            : nothing
        }
      </sku-title-bar>
      <slot></slot>
    `;
  }
}
