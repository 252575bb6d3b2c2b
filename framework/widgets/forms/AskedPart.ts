import { type CSSResultGroup, LitElement } from 'lit';
import { property, state } from 'lit/decorators.js';
import { toast } from '../../runtime/toast';
import { onSeenAgain } from '../../runtime/visit';
import { partNote } from '../lists/partNote';
import { citySkin } from '../styles/citySkin';

/**
 * A part of a form that depends on what the city says, such as fees. Without that the form is not sent. Who comes back to
 * the page may have logged in meanwhile, or found reception: it asks again by itself.
 */
export abstract class AskedPart<Answer> extends LitElement {
  static override styles: CSSResultGroup = citySkin;

  /** Asks the city; gives undefined when there was no answer. */
  @property({ attribute: false }) ask!: () => Promise<Answer | undefined>;

  @state() answer?: Answer;
  @state() isLoading = false;
  private stopListening = () => {};

  override connectedCallback(): void {
    super.connectedCallback();
    this.load();
    this.stopListening = onSeenAgain(() => {
      if (!this.answer) this.load();
    });
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    this.stopListening();
  }

  /** Asks anew. What is there stays until there is an answer. */
  readonly load = async (): Promise<void> => {
    if (this.isLoading) return;
    this.isLoading = true;
    try {
      this.answer = (await this.ask()) ?? this.answer;
    } finally {
      this.isLoading = false;
    }
  };

  isRight(): boolean {
    if (this.answer) return true;
    toast('正在加载，请稍候');
    this.load();
    return false;
  }

  protected abstract renderAnswer(answer: Answer): unknown;

  override render() {
    return this.answer ? this.renderAnswer(this.answer) : partNote(this.isLoading, this.load);
  }
}
