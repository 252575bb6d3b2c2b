import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { searchIcon } from '../../../framework/widgets/icons/icons';
import '../../../framework/widgets/forms/InputRow';
import type { InputRow } from '../../../framework/widgets/forms/InputRow';
import { searchField } from '../../../framework/widgets/styles/searchField';

/** What the user looks for. */
export interface SearchText {
  text: string;
  /** A Chinese word is still being spelled out in letters. */
  isDraft: boolean;
}

/** Without what no name has, and what keyboards add by themselves. */
const cleaned = (typed: string): string => typed.replace(/[&|\\,.，。\s/*^%$#@-]/g, '');

/**
 * The field in which a name is typed. Fires "search-text" when the text has changed, and when the user ends a word
 * or presses the keyboard's search key.
 */
@customElement('search-box')
export class SearchBox extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    searchField,
    css`
      :host {
        outline: none;
      }
      input-row {
        flex: 1;
        min-width: 0;
        font-size: inherit;
        color: var(--text);
        background: none;
      }
      input-row::before {
        content: none;
      }
      input-row::part(row) {
        gap: 8px;
        min-height: 0;
        margin: 0;
        padding: 0;
      }
      input-row::part(box) {
        height: 44px;
      }
      input-row::part(box)::placeholder {
        color: var(--text-second);
      }
    `,
  ];

  @property() placeholder = '';
  /** As typed: a text that changed under the user's fingers would confuse the keyboard. */
  @property() text = '';
  private searched = '';

  override firstUpdated(): void {
    this.searched = cleaned(this.text);
  }

  private take(typed: string, isDraft: boolean): void {
    this.text = typed;
    if (cleaned(typed) !== this.searched) this.tell(isDraft);
  }

  private tell(isDraft = false): void {
    this.searched = cleaned(this.text);
    const detail: SearchText = { text: this.searched, isDraft };
    this.dispatchEvent(new CustomEvent('search-text', { detail, bubbles: true, composed: true }));
  }

  private takeKey({ key, isComposing }: KeyboardEvent): void {
    if (key !== 'Enter' || isComposing) return;
    this.blur();
    this.tell();
  }

  private tidy(): void {
    this.text = cleaned(this.text);
  }

  override render() {
    return html`<div class="search-field">
      <icon-font .icon=${searchIcon}></icon-font>
      <input-row
        enterkeyhint="search"
        .value=${this.text}
        placeholder=${this.placeholder}
        @input=${(event: InputEvent) => this.take((event.currentTarget as InputRow).value, event.isComposing)}
        @compositionend=${() => this.tell()}
        @keydown=${this.takeKey}
        @focusout=${this.tidy}
      ></input-row>
    </div>`;
  }
}
