import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { searchIcon } from '../framework/widgets/icons';
import '../framework/widgets/InputRow';
import type { InputRow } from '../framework/widgets/InputRow';

/** Without what no name has, and what keyboards add by themselves. */
const cleaned = (text: string): string => text.replace(/[&|\\,.，。\s/*^%$#@-]/g, '');

/** The field in which a name is typed. Fires "search-text" with the cleaned text whenever that has changed. */
@customElement('search-box')
export class SearchBox extends LitElement {
  static override styles = css`
    input-row {
      border-radius: calc(45 * var(--px));
      overflow: hidden;
    }
  `;

  @property() placeholder = '';
  /** As typed: a text that changed under the user's fingers would confuse the keyboard. */
  @property() text = '';
  private searched = '';

  private take(typed: string): void {
    this.text = typed;
    const text = cleaned(typed);
    if (text === this.searched) return;
    this.searched = text;
    this.dispatchEvent(new CustomEvent('search-text', { detail: text }));
  }

  private tidy(): void {
    this.text = cleaned(this.text);
  }

  override render() {
    return html`<input-row
      .icon=${searchIcon}
      .value=${this.text}
      placeholder=${this.placeholder}
      @input=${(event: Event) => this.take((event.currentTarget as InputRow).value)}
      @focusout=${this.tidy}
    ></input-row>`;
  }
}
