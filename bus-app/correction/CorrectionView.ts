import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import '../../framework/widgets/forms/InputForm';
import type { FormValues } from '../../framework/widgets/forms/InputForm';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/forms/InputRow';
import '../../framework/widgets/forms/PhotoPicker';
import type { PhotoPicker } from '../../framework/widgets/forms/PhotoPicker';
import '../../framework/widgets/forms/ToggleItem';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleList, ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';
import '../../framework/widgets/buttons/XTapButton';

export interface ProblemType {
  id: string;
  name: string;
}

export interface ErrorReport {
  type: ProblemType;
  text: string;
  /** Where the photos lie on the phone. */
  photos: readonly string[];
  /** Empty when the user keeps it to themselves. */
  phone: string;
}

export interface CorrectionActions {
  loadTypes(): void;
  pickPhoto(): Promise<string[]>;
  submit(report: ErrorReport): Promise<void>;
}

const textFault = (text: string) => (text ? undefined : '请输入遇到的问题');
const phoneFault = (phone: string) => (/^(1\d{10})?$/.test(phone) ? undefined : '请输入正确的手机号码');

/** Lets the user say what is wrong with a line's data. */
@customElement('correction-view')
export class CorrectionView extends LitElement {
  static override styles = [
    citySkin,
    css`
      .types {
        display: grid;
        align-items: center;
        min-height: calc(280 * var(--px));
      }
      .waiting {
        text-align: center;
      }
      photo-picker {
        padding: calc(20 * var(--px)) calc(30 * var(--px)) calc(30 * var(--px));
      }
    `,
  ];

  actions!: CorrectionActions;
  @property({ attribute: false }) types: readonly ProblemType[] = [];
  @property({ type: Boolean }) isLoading = false;
  /** False where the host can't upload photos. */
  @property({ type: Boolean }) takesPhotos = false;

  @state() private type?: ProblemType;

  @query('toggle-list') private chips!: ToggleList;
  @query('photo-picker') private picker?: PhotoPicker;

  /** A tap on the chosen type takes the choice back. */
  private chooseType({ detail: { item } }: ToggleSelectEvent<ProblemType>): void {
    this.type = item.value === this.type ? undefined : item.value;
    if (!this.type) this.chips.unselectAll();
  }

  private readonly send = ({ text = '', phone = '' }: FormValues) =>
    this.actions.submit({ type: this.type!, text, photos: this.picker?.photos ?? [], phone });

  private renderTypes() {
    if (this.types.length) {
      return html`<toggle-list look="chips" label="问题类型" @toggle-select=${this.chooseType}>
        ${this.types.map((type) => html`<toggle-item .value=${type}>${type.name}</toggle-item>`)}
      </toggle-list>`;
    }
    if (this.isLoading) return html`<p class="third waiting" role="status">加载中...</p>`;
    return html`<x-tap-button kind="text" @click=${() => this.actions.loadTypes()}>重新加载</x-tap-button>`;
  }

  override render() {
    return html`<input-form bottom button="提交" ?disabled=${!this.type} .send=${this.send}>
      <h2>问题类型</h2>
      <section class="card inside types">${this.renderTypes()}</section>
      <h2>问题描述</h2>
      <section class="card">
        <input-row
          name="text"
          lines="4"
          maxlength="300"
          placeholder="请输入遇到的问题"
          .check=${textFault}
        ></input-row>
        ${this.takesPhotos ? html`<photo-picker .pick=${() => this.actions.pickPhoto()}></photo-picker>` : nothing}
      </section>
      <section class="card">
        <input-row
          name="phone"
          type="tel"
          label="手机号码"
          placeholder="选填"
          autocomplete="tel-national"
          .check=${phoneFault}
        ></input-row>
      </section>
    </input-form>`;
  }
}
