import { css, html, nothing } from 'lit';
import { customElement } from 'lit/decorators.js';
import { Question } from './Question';

export interface Consent {
  /** The app that asks, such as "微信支付". */
  app: string;
  /** Its colour. */
  colour: string;
  text: string;
  /** What matters most, such as the amount. */
  large?: string;
  picture?: string;
  /** Ways to say yes; the sheet answers the index of the one taken. */
  accept: string[];
  refuse: string;
}

/** Another app on the phone that asks whether it may: to pay, to share, to log in. */
@customElement('consent-sheet')
export class ConsentSheet extends Question<number> {
  static override styles = [
    Question.styles,
    css`
      .content {
        display: flex;
        flex-direction: column;
        align-items: center;
        gap: 10px;
        padding: 28px 24px 12px;
        overflow-y: auto;
        text-align: center;
      }
      .text {
        color: #666;
        overflow-wrap: anywhere;
        white-space: pre-line;
      }
      strong {
        font-size: 34px;
        line-height: 1.3;
      }
      img {
        width: 72px;
        height: 72px;
        border-radius: 12px;
        object-fit: cover;
      }
      .main {
        margin: 12px 20px 0;
        background: var(--colour);
      }
      .refuse {
        flex: none;
        height: 48px;
        margin-bottom: 8px;
        color: #666;
      }
    `,
  ];

  protected readonly label = this.consent.app;

  constructor(private readonly consent: Consent) {
    super();
  }

  /** Says yes in the first way. */
  accept = () => this.resolve(0);

  override get coversPage(): boolean {
    return true;
  }

  protected override content() {
    const { app, colour, text, large, picture, accept, refuse } = this.consent;
    return html`
      <div class="content">
        <h2 style="color:${colour}">${app}</h2>
        ${picture ? html`<img src=${picture} alt="" />` : nothing}
        ${large ? html`<strong>${large}</strong>` : nothing}
        <p class="text">${text}</p>
      </div>
      ${accept.map(
        (way, index) => html`
          <button class="main" style="--colour:${colour}" @click=${() => this.resolve(index)}>${way}</button>
        `,
      )}
      <button class="refuse" @click=${this.cancel}>${refuse}</button>
    `;
  }
}
