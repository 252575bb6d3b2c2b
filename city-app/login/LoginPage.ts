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
  `;

  @property({ attribute: false }) actions!: LoginPageActions;
  @property() heading = '';
  @property({ type: Boolean }) canRegister = false;

  private width = 0;
  private height = 0;

  /** The keyboard makes the window lower. What stands at the bottom must not jump over the form then. */
  private readonly fillScreen = () => {
    this.height = innerWidth === this.width ? Math.max(innerHeight, this.height) : innerHeight;
    this.width = innerWidth;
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
