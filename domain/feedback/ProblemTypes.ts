import { css, html, LitElement } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import { toast } from '../../framework/runtime/toast';
import { list, type Sent, text } from '../../framework/server/sent';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/ToggleItem';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleList, ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';

export interface ProblemType {
  id: string;
  name: string;
}

type TypesBody = Sent<{ LIST: { TYPE: string; TYPE_ID: string }[] }>;

/** The kinds of problem that the city wants to hear of: the user chooses one. "change" tells of every choice. */
@customElement('problem-types')
export class ProblemTypes extends LitElement {
  static override styles = css`
    :host {
      box-sizing: border-box;
      display: grid;
      align-items: center;
      min-height: calc(280 * var(--px));
    }
    p {
      margin: 0;
      text-align: center;
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
  `;

  /** Asks the city for them. */
  @property({ attribute: false }) ask!: () => Promise<TypesBody | undefined>;
  /** What a form says that is sent off without a choice. */
  @property() wanted = '';
  /** A tap on the chosen type takes the choice back. */
  @property({ type: Boolean }) takesBack = false;

  @state() private types: readonly ProblemType[] = [];
  @state() isLoading = false;

  @query('toggle-list') private chips!: ToggleList;

  chosen?: ProblemType;

  get isEmpty(): boolean {
    return !this.types.length;
  }

  readonly load = async (): Promise<void> => {
    this.isLoading = true;
    const body = await this.ask();
    this.isLoading = false;
    this.types = list(body?.LIST).map(({ TYPE_ID, TYPE }) => ({ id: text(TYPE_ID), name: text(TYPE) }));
  };

  isRight(): boolean {
    if (!this.chosen) toast(this.wanted);
    return Boolean(this.chosen);
  }

  private choose({ detail: { item } }: ToggleSelectEvent<ProblemType>): void {
    const isTakenBack = this.takesBack && item.value === this.chosen;
    this.chosen = isTakenBack ? undefined : item.value;
    if (isTakenBack) this.chips.unselectAll();
    this.dispatchEvent(new Event('change'));
  }

  override render() {
    if (this.isLoading) return html`<p role="status">加载中...</p>`;
    if (this.isEmpty) return html`<x-tap-button kind="text" @click=${this.load}>重新加载</x-tap-button>`;
    return html`<toggle-list look="chips" label="问题类型" @toggle-select=${this.choose}>
      ${this.types.map((type) => html`<toggle-item .value=${type}>${type.name}</toggle-item>`)}
    </toggle-list>`;
  }
}
