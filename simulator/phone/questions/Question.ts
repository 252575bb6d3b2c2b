/*
 * The shared frame of everything the phone shows over its pages: a shade, a panel that moves in
 * and out, and a promise for the result. A subclass supplies label and content(), and its handlers
 * call resolve or cancel, which settle answer. Settling does not take the element away; whoever
 * shows it calls leave() and removes it afterwards. The place field decides the layout, the
 * motion, whether the shade closes the question and whether the page beneath counts as covered.
 */
import { type CSSResultGroup, css, html, LitElement, type TemplateResult } from 'lit';
import { property } from 'lit/decorators.js';
import { move } from '../motion';

/**
 * Where the panel starts and where it ends up again, by place. The keys must match the values of
 * place, which index this table.
 */
const hidden = {
  centre: { opacity: 0, transform: 'scale(.92)' },
  bottom: { transform: 'translateY(100%)' },
  full: { transform: 'translateY(100%)' },
};
const shown = { opacity: 1, transform: 'none' };

/**
 * Something that the phone asks its user, over the pages, until `answer` settles. A cancel rejects with
 * "usercancel".
 */
export abstract class Question<Answer> extends LitElement {
  static override styles: CSSResultGroup = css`
    :host {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      justify-content: flex-end;
    }
    :host([place='centre']) {
      align-items: center;
      justify-content: center;
    }
    .shade {
      position: absolute;
      inset: 0;
      background: rgb(0 0 0 / 42%);
    }
    [role='dialog'] {
      position: relative;
      display: flex;
      flex-direction: column;
      box-sizing: border-box;
      max-height: 80%;
      overflow: hidden;
      border-radius: 16px 16px 0 0;
      outline: none;
      background: #fff;
    }
    :host([place='centre']) [role='dialog'] {
      width: 290px;
      border-radius: 16px;
    }
    :host([place='full']) [role='dialog'] {
      height: 100%;
      max-height: none;
      border-radius: 0;
    }
    h2 {
      margin: 0;
      font-size: 17px;
      font-weight: 600;
      text-align: center;
    }
    p {
      margin: 0;
    }
    input {
      outline: none;
    }
    button {
      border: 0;
      font: inherit;
      color: #28acff;
      background: none;
      cursor: pointer;
    }
    button:active {
      opacity: 0.5;
    }
    button:disabled {
      color: #bbb;
    }
    .main {
      display: block;
      flex: none;
      height: 46px;
      margin: 12px 20px 20px;
      border-radius: 23px;
      color: #fff;
      background: #28acff;
    }
    .bar {
      display: flex;
      flex: none;
      align-items: center;
      justify-content: space-between;
      min-height: 50px;
      padding: 0 8px;
      border-bottom: 0.5px solid #e5e8ea;
    }
    .bar button {
      min-width: 60px;
      height: 44px;
    }
    .bar h2 {
      flex: 1;
    }
  `;

  /**
   * Reflected to the attribute because the :host([place=…]) styles select by it. Subclasses change
   * it in their constructors, before the first render.
   */
  @property({ reflect: true }) place: 'centre' | 'bottom' | 'full' = 'bottom';

  protected resolve!: (answer: Answer) => void;
  private reject!: (reason: string) => void;
  /**
   * The executor runs at once, so resolve and reject are set before a subclass's own initialisers
   * and constructor body. Only the first call of either counts; later ones have no effect on a
   * settled promise.
   */
  readonly answer = new Promise<Answer>((resolve, reject) => {
    this.resolve = resolve;
    this.reject = reject;
  });

  /**
   * An arrow function in a field, so that it can be handed over as a listener without losing this,
   * and a subclass can replace it by a field of its own.
   */
  cancel = () => this.reject('usercancel');

  /** Whether the page below is out of sight, and rests. */
  get coversPage(): boolean {
    return this.place === 'full';
  }

  /** What a screen reader says when the question appears. */
  protected abstract readonly label: string;
  protected abstract content(): TemplateResult;

  /**
   * Only a bottom sheet closes by a tap beside it; for the other places the shade gets no
   * listener.
   */
  override render() {
    return html`
      <div class="shade" @click=${this.place === 'bottom' ? this.cancel : undefined}></div>
      <section role="dialog" tabindex="-1" aria-modal="true" aria-label=${this.label}>${this.content()}</section>
    `;
  }

  /**
   * Runs once, when the panel and shade exist and can be moved. Focus goes to the first input, if
   * there is one, else to the panel, which tabindex -1 makes focusable. preventScroll matters
   * because the panel may still be outside the view, and the browser would scroll to it.
   */
  override firstUpdated(): void {
    move(this.panel, hidden[this.place], shown);
    move(this.shade, { opacity: 0 }, { opacity: 1 });
    const entry = this.renderRoot.querySelector('input');
    (entry ?? this.panel).focus({ preventScroll: true });
  }

  /**
   * Inert comes first, so that no tap or key reaches the question while it moves out. The returned
   * promise waits for the panel alone, so the element should stay in the document until then. Call
   * it after the first render, since it needs both elements.
   */
  async leave(): Promise<void> {
    this.inert = true;
    move(this.shade, { opacity: 1 }, { opacity: 0 });
    await move(this.panel, shown, hidden[this.place]);
  }

  private get panel(): HTMLElement {
    return this.renderRoot.querySelector('section')!;
  }

  private get shade(): HTMLElement {
    return this.renderRoot.querySelector('.shade')!;
  }
}
