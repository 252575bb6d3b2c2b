import { css, html } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { toast } from '../../framework/runtime/toast';
import { list, type Sent, text } from '../../framework/server/sent';
import { AskedPart } from '../../framework/widgets/forms/AskedPart';
import '../../framework/widgets/forms/ToggleItem';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleList, ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';
import { citySkin } from '../../framework/widgets/styles/citySkin';

export interface ProblemType {
  id: string;
  name: string;
}

/** The kinds that the city names; undefined when there is none to choose. */
export function readProblemTypes(
  body: Sent<{ LIST: { TYPE: string; TYPE_ID: string }[] }> | undefined,
): readonly ProblemType[] | undefined {
  const types = list(body?.LIST).map(({ TYPE_ID, TYPE }) => ({ id: text(TYPE_ID), name: text(TYPE) }));
  return types.length ? types : undefined;
}

/** The kinds of problem that the city wants to hear of: the user chooses one. "change" tells of every choice. */
@customElement('problem-types')
export class ProblemTypes extends AskedPart<readonly ProblemType[]> {
  static override styles = [
    citySkin,
    css`
      :host {
        box-sizing: border-box;
        display: grid;
        align-items: center;
        min-height: calc(240 * var(--px));
      }
    `,
  ];

  /** What a form says that is sent off without a choice. */
  @property() wanted = '';
  /** A tap on the chosen type takes the choice back. */
  @property({ type: Boolean }) takesBack = false;

  @query('toggle-list') private chips!: ToggleList;

  chosen?: ProblemType;

  override isRight(): boolean {
    if (!this.chosen) toast(this.wanted);
    return Boolean(this.chosen);
  }

  private choose({ detail: { item } }: ToggleSelectEvent<ProblemType>): void {
    const isTakenBack = this.takesBack && item.value === this.chosen;
    this.chosen = isTakenBack ? undefined : item.value;
    if (isTakenBack) this.chips.unselectAll();
    this.dispatchEvent(new Event('change'));
  }

  protected override renderAnswer(types: readonly ProblemType[]) {
    return html`<toggle-list look="chips" label="问题类型" @toggle-select=${this.choose}>
      ${types.map((type) => html`<toggle-item .value=${type}>${type.name}</toggle-item>`)}
    </toggle-list>`;
  }
}
