/*
 * Shows a list of choices and settles the question with the value of the tapped one. The dialog
 * around the list, and the resolve and cancel that end it, come from Question; this class supplies
 * the content and the accessible name. Values pass through unchanged, so a number stays a number.
 */
import { css, html, nothing } from 'lit';
import { customElement } from 'lit/decorators.js';
import { Question } from './Question';

export interface ActionEntry {
  value: string | number;
  label: string;
}

/** A list of actions that comes from below, with a cancel of its own. Answers the value of the chosen one. */
@customElement('action-sheet')
export class ActionSheet extends Question<ActionEntry['value']> {
  static override styles = [
    Question.styles,
    css`
      p {
        padding: 14px 20px;
        font-size: 13px;
        color: #999;
        text-align: center;
      }
      .list {
        overflow-y: auto;
      }
      button {
        display: block;
        flex: none;
        width: 100%;
        min-height: 54px;
        color: #333;
      }
      p + .list,
      button + button {
        border-top: 0.5px solid #e5e8ea;
      }
      .cancel {
        border-top: 8px solid #f2f5f6;
        color: #666;
      }
    `,
  ];

  /**
   * Reads hint, so parameter properties have to be assigned before field initialisers run, as
   * TypeScript does without define semantics for class fields. In the other order the default
   * would win even when there is a hint.
   */
  protected readonly label = this.hint || '请选择';

  constructor(
    private readonly hint: string,
    private readonly entries: ActionEntry[],
  ) {
    super();
  }

  /**
   * An empty hint leaves out the paragraph, and an empty list leaves just the cancel button.
   */
  protected override content() {
    const entry = ({ value, label }: ActionEntry) =>
      html`<button @click=${() => this.resolve(value)}>${label}</button>`;
    return html`
      ${this.hint ? html`<p>${this.hint}</p>` : nothing}
      <div class="list">${this.entries.map(entry)}</div>
      <button class="cancel" @click=${this.cancel}>取消</button>
    `;
  }
}
