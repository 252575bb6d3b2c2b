/*
 * Asks for the content of a QR code through a text field and answers with that text. The form goes
 * through scan to read, which settles the question; cancel ends it without a code. The frame is
 * mere decoration.
 */
import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import { Question } from './Question';

/** The QR scanner. No camera looks at codes here: the user types or pastes what one says. */
@customElement('code-scanner')
export class CodeScanner extends Question<string> {
  static override styles = [
    Question.styles,
    css`
      [role='dialog'] {
        align-items: center;
        justify-content: center;
        gap: 24px;
        color: #fff;
        background: #15181a;
      }
      .frame {
        width: 220px;
        height: 220px;
        border: 2px solid #28acff;
        border-radius: 16px;
        background: linear-gradient(#28acff, #28acff) center / 80% 1px no-repeat;
      }
      form {
        display: flex;
        gap: 8px;
        width: 86%;
      }
      input {
        flex: 1;
        min-width: 0;
        height: 44px;
        padding: 0 16px;
        border: 0;
        border-radius: 22px;
        font: inherit;
      }
      form button {
        width: 84px;
        border-radius: 22px;
        color: #fff;
        background: #28acff;
      }
      .cancel {
        height: 44px;
        color: #fff;
      }
    `,
  ];

  protected readonly label = '扫一扫';

  constructor() {
    super();
    this.place = 'full';
  }

  /**
   * Public, unlike scan, so that other code can hand the scanner a code without the form. Both
   * ways end in the same answer.
   */
  read(code: string): void {
    this.resolve(code);
  }

  protected override content() {
    return html`
      <div class="frame"></div>
      <form @submit=${this.scan}>
        <input name="code" aria-label="二维码内容" placeholder="输入或粘贴二维码内容" required autocomplete="off" />
        <button>扫描</button>
      </form>
      <button class="cancel" @click=${this.cancel}>取消</button>
    `;
  }

  private scan(event: SubmitEvent): void {
    // Without this the browser would submit the form and leave the page, and the question would go
    // unanswered.
    event.preventDefault();
    // The field is required, so an empty code doesn't get here, but the text is not trimmed:
    // spaces that were pasted along become part of the code. String() is there for the type, as a
    // form value could also be a file or null.
    this.read(String(new FormData(event.target as HTMLFormElement).get('code')));
  }
}
