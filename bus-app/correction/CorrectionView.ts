import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import { optionalPhoneFault } from '../../domain/account/accountFaults';
import '../../domain/feedback/ProblemTypes';
import type { ProblemType, ProblemTypes } from '../../domain/feedback/ProblemTypes';
import '../../framework/widgets/forms/InputForm';
import type { FormValues } from '../../framework/widgets/forms/InputForm';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/forms/InputRow';
import '../../framework/widgets/forms/PhoneRow';
import '../../framework/widgets/forms/PhotoPicker';
import type { PhotoPicker } from '../../framework/widgets/forms/PhotoPicker';

export interface ErrorReport {
  type: ProblemType;
  text: string;
  /** Where the photos lie on the phone. */
  photos: readonly string[];
  /** Empty when the user keeps it to themselves. */
  phone: string;
}

export interface CorrectionActions {
  askTypes: ProblemTypes['ask'];
  pickPhoto(): Promise<string[]>;
  submit(report: ErrorReport): Promise<void>;
}

const textFault = (text: string) => (text ? undefined : '请输入遇到的问题');

/** Lets the user say what is wrong with a line's data. */
@customElement('correction-view')
export class CorrectionView extends LitElement {
  static override styles = [
    citySkin,
    css`
      photo-picker {
        padding: calc(20 * var(--px)) calc(30 * var(--px)) calc(30 * var(--px));
      }
    `,
  ];

  actions!: CorrectionActions;
  /** False where the host can't upload photos. */
  @property({ type: Boolean }) takesPhotos = false;
  /** What stands in the rows at first. */
  @property() text = '';
  @property() phone = '';

  @state() private type?: ProblemType;

  @query('problem-types') readonly types!: ProblemTypes;
  @query('photo-picker') private picker?: PhotoPicker;

  private noteType(): void {
    this.type = this.types.chosen;
  }

  private readonly send = ({ text = '', phone = '' }: FormValues) =>
    this.actions.submit({ type: this.type!, text, photos: this.picker?.photos ?? [], phone });

  override render() {
    return html`<input-form bottom button="提交" ?disabled=${!this.type} .send=${this.send}>
      <h2>问题类型</h2>
      <problem-types
        class="card inside"
        takesBack
        .ask=${this.actions.askTypes}
        @change=${this.noteType}
      ></problem-types>
      <h2>问题描述</h2>
      <section class="card">
        <input-row
          name="text"
          .value=${this.text}
          lines="4"
          maxlength="300"
          placeholder="请输入遇到的问题"
          .check=${textFault}
        ></input-row>
        ${this.takesPhotos ? html`<photo-picker .pick=${() => this.actions.pickPhoto()}></photo-picker>` : nothing}
      </section>
      <section class="card">
        <phone-row
          name="phone"
          label="手机号码"
          placeholder="选填"
          .value=${this.phone}
          .check=${optionalPhoneFault}
        ></phone-row>
      </section>
    </input-form>`;
  }
}
