import { css, html, LitElement } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { submitOnce } from '../../page/submitOnce';
import '../bars/BigBottomButton';
import '../buttons/XTapButton';
import type { XTapButton } from '../buttons/XTapButton';
import { InputRow } from './InputRow';

/** What a form may ask of anything in it. */
interface FormPart extends Element {
  /** Ends the work that the part is at, such as photos on their way to the storage. False when nothing came of it. */
  settled?: Promise<boolean>;
  /** Tells the user what is wrong with the part, if anything. */
  isRight?(): boolean;
}

/** What the user typed, by the names of the rows, without the blanks around it. */
export type FormValues<Name extends string = string> = Record<Name, string>;

/**
 * Whatever a user fills in, and the button that sends it off once each part of it is right. The first one that is not
 * says why. What was typed stays through every failure.
 */
@customElement('input-form')
export class InputForm extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    x-tap-button {
      margin: calc(60 * var(--px)) calc(30 * var(--px)) 0;
    }
  `;

  @property() button = '确定';
  /** The button stays at the bottom of the screen, because the form is longer than that or commits to something. */
  @property({ type: Boolean }) bottom = false;
  @property({ type: Boolean }) disabled = false;
  /** The parts are checked from the last to the first. */
  @property({ type: Boolean }) lastFirst = false;
  /** Sends the form off. Until this has ended nobody sends it again. */
  @property({ attribute: false }) send!: (values: FormValues) => Promise<unknown>;

  @query('.send') private sender!: XTapButton;

  private get parts(): FormPart[] {
    return [...this.querySelectorAll('*')];
  }

  private get rows(): InputRow[] {
    return this.parts.filter((part) => part instanceof InputRow);
  }

  get values(): FormValues {
    return Object.fromEntries(this.rows.map((row) => [row.getAttribute('name') ?? '', row.text]));
  }

  /** Sends the form off as its button does. */
  submit(): Promise<void> {
    return this.sender.tap();
  }

  private readonly sendRight = async (): Promise<void> => {
    const parts = this.lastFirst ? this.parts.reverse() : this.parts;
    if (!parts.every((part) => part.isRight?.() ?? true)) return;
    await submitOnce(async () => {
      const outcomes = await Promise.all(this.parts.map(({ settled }) => settled));
      // The user knows that something is missing, and says whether it may be.
      if (!outcomes.includes(false)) await this.send(this.values);
    });
  };

  /** The keyboard's own key leads through the rows and sends off the last. */
  private onKey(event: KeyboardEvent): void {
    if (event.key !== 'Enter' || event.isComposing) return;
    if (!(event.composedPath()[0] instanceof HTMLInputElement)) return;
    const { rows } = this;
    const next = rows[rows.indexOf(event.target as InputRow) + 1];
    if (next) next.focus();
    else this.submit();
  }

  override render() {
    const { sendRight, disabled, button } = this;
    return html`
      <slot @keydown=${this.onKey}></slot>
      ${
        this.bottom
          ? html`<big-bottom-button class="send" ?disabled=${disabled} .act=${sendRight}>${button}</big-bottom-button>`
          : html`<x-tap-button class="send" ?disabled=${disabled} .act=${sendRight}>${button}</x-tap-button>`
      }
    `;
  }
}
