/*
 * A chat played entirely on the phone: nothing is sent anywhere, and a fixed reply follows each
 * message. The lines are the only state; send() extends them, and Lit draws the log again. A
 * product given at construction stays as a card above the lines. The back button uses the cancel
 * of FullScreen, so leaving the chat resolves its answer and never rejects.
 */
import { css, html, nothing } from 'lit';
import { customElement, state } from 'lit/decorators.js';
import '../StatusBar';
import '../TitleBar';
import { FullScreen } from './FullScreen';

/** A goods item that the page sends into the chat. */
export interface ChatProduct {
  title: string;
  desc: string;
  note: string;
  picture: string;
  url: string;
}

/**
 * One message; isMine puts it on the right in the user's colour, otherwise it stands on the left
 * as the agent's.
 */
interface Line {
  text: string;
  isMine: boolean;
}

/** The customer-service chat, with an agent of few words. */
@customElement('service-chat')
export class ServiceChat extends FullScreen {
  static override styles = [
    FullScreen.styles,
    css`
      [role='dialog'] {
        background: #f2f5f6;
      }
      status-bar,
      title-bar,
      form {
        background: #fff;
      }
      [role='log'] {
        display: flex;
        flex: 1;
        flex-direction: column;
        align-items: flex-start;
        gap: 12px;
        padding: 16px;
        overflow-y: auto;
      }
      [role='log'] p {
        max-width: 76%;
        padding: 10px 14px;
        border-radius: 14px;
        overflow-wrap: anywhere;
        background: #fff;
      }
      [role='log'] .mine {
        align-self: flex-end;
        color: #fff;
        background: #28acff;
      }
      .product {
        display: grid;
        grid-template-columns: 56px 1fr;
        gap: 2px 12px;
        padding: 12px;
        border-radius: 12px;
        font-size: 14px;
        background: #fff;
      }
      .product img {
        grid-row: span 3;
        width: 56px;
        height: 56px;
        border-radius: 8px;
        object-fit: cover;
      }
      form {
        display: flex;
        gap: 8px;
        padding: 10px 12px;
      }
      input {
        flex: 1;
        min-width: 0;
        height: 40px;
        padding: 0 16px;
        border: 0;
        border-radius: 20px;
        font: inherit;
        background: #f2f5f6;
      }
      form button {
        width: 60px;
      }
    `,
  ];

  /**
   * The screen reader announces the same heading that the title bar shows. It reads a parameter
   * property, which must be assigned before this initialiser runs.
   */
  protected readonly label = this.heading;
  /**
   * The agent's greeting is there from the start, so the log is never empty. Lit notices a new
   * array only, not a push into the old one.
   */
  @state() private lines: Line[] = [{ text: '您好，请问有什么可以帮您？', isMine: false }];

  constructor(
    private readonly heading: string,
    private readonly product?: ChatProduct,
  ) {
    super();
  }

  /**
   * Because the form holds an input, Question focuses it as the chat opens. The input is required,
   * so the browser holds back a submit while it is empty, and its name is the key that send()
   * reads.
   */
  protected override content() {
    const { product } = this;
    return html`
      <status-bar></status-bar>
      <title-bar .heading=${this.heading} @back=${this.cancel}></title-bar>
      <div role="log">
        ${
          product
            ? html`
              <div class="product">
                <img src=${product.picture} alt="" /><b>${product.title}</b><span>${product.desc}</span>
                <span>${product.note}</span>
              </div>
            `
            : nothing
        }
        ${this.lines.map(({ text, isMine }) => html`<p class=${isMine ? 'mine' : ''}>${text}</p>`)}
      </div>
      <form @submit=${this.send}>
        <input name="text" aria-label="消息" placeholder="请输入消息" required autocomplete="off" />
        <button>发送</button>
      </form>
    `;
  }

  private send(event: SubmitEvent): void {
    // Without this the browser would submit the form itself and load a new page.
    event.preventDefault();
    const form = event.target as HTMLFormElement;
    // Must be read before the reset below, which empties the input for the next message.
    const text = String(new FormData(form).get('text'));
    form.reset();
    // Message and reply are added in one assignment, so they appear together: after the first
    // message the log holds 1 + 2 = 3 lines, after the second 5.
    this.lines = [
      ...this.lines,
      { text, isMine: true },
      { text: '已收到，我们会尽快答复您。', isMine: false },
    ];
  }
}
