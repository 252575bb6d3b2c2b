/*
 * A centred dialog that turns a tap on a button into a number. Both buttons resolve the answer, so
 * declining arrives as the value 1 and not as a rejection, and callers must compare the result.
 * The inherited cancel still rejects, but no button here calls it.
 */
import { css, html, nothing } from 'lit';
import { customElement } from 'lit/decorators.js';
import { Question } from './Question';

/** A message with one or two buttons. Answers 0 for the confirm button, 1 for the other. */
@customElement('message-dialog')
export class MessageDialog extends Question<0 | 1> {
  static override styles = [
    Question.styles,
    css`
      .text {
        padding: 24px 20px 20px;
        overflow-y: auto;
        text-align: center;
        white-space: pre-line;
      }
      h2 + p {
        margin-top: 8px;
        font-size: 15px;
        color: #666;
      }
      .buttons {
        display: flex;
        flex: none;
        border-top: 0.5px solid #e5e8ea;
      }
      .buttons button {
        flex: 1;
        height: 48px;
        font-weight: 600;
      }
      .buttons button + button {
        border-left: 0.5px solid #e5e8ea;
      }
      .buttons .cancel {
        color: #666;
        font-weight: 400;
      }
    `,
  ];

  /**
   * A dialog without a heading is announced by its message, so that it still has a name.
   */
  protected readonly label = this.heading || this.message;

  constructor(
    private readonly heading: string,
    private readonly message: string,
    private readonly confirmText = '确定',
    private readonly cancelText = '',
  ) {
    super();
    // Set after super(), because the base class initialises place to 'bottom'. Besides the layout
    // this turns off closing by a tap on the shade, which Question allows for 'bottom' alone.
    this.place = 'centre';
  }

  /**
   * An empty cancelText, the default, leaves out the second button, and confirm then fills the
   * whole row.
   */
  protected override content() {
    const { heading, message, confirmText, cancelText } = this;
    return html`
      <div class="text">${heading ? html`<h2>${heading}</h2>` : nothing}<p>${message}</p></div>
      <div class="buttons">
        ${cancelText ? html`<button class="cancel" @click=${() => this.resolve(1)}>${cancelText}</button>` : nothing}
        <button @click=${() => this.resolve(0)}>${confirmText}</button>
      </div>
    `;
  }
}
