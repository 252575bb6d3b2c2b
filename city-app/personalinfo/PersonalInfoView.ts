import { css, html, LitElement } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { live } from 'lit/directives/live.js';
import { isAndroidAgent } from '../../framework/runtime/phone/isAndroidAgent';
import { isLoggedIn, userBean } from '../../framework/runtime/store/session';
import { readServerTime, timeText } from '../../framework/runtime/texts/serverTime';
import '../../framework/widgets/buttons/XTapButton';
import type { XTapButton } from '../../framework/widgets/buttons/XTapButton';
import { userIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import { pleaseLogIn } from '../../framework/widgets/lists/pleaseLogIn';
import '../../framework/widgets/pictures/CacheImage';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { SEX_LABELS } from './sexLabels';

export interface PersonalInfoActions {
  changePicture(): Promise<void>;
  openNickName(): void;
  chooseSex(): void;
  /** Gets "1992-05-21", or an empty text when the user has cleared it. */
  changeBirthday(date: string): void;
  openBindPhone(): void;
}

/** The day of a server's time as a date field takes it: any other text leaves the field empty, as if it was cleared. */
function dayOf(time: string): string {
  const moment = readServerTime(time);
  return moment ? timeText(moment, 'yyyy-MM-dd') : '';
}

/** What the city knows of the user. Ask it for an update when the user's record has changed. */
@customElement('personal-info-view')
export class PersonalInfoView extends LitElement {
  static override styles = [
    citySkin,
    css`
      .picture {
        padding-top: calc(40 * var(--px));
        text-align: center;
      }
      cache-image {
        width: calc(160 * var(--px));
        height: calc(160 * var(--px));
        border-radius: 50%;
        background: var(--card);
      }
      cache-image::part(icon) {
        font-size: calc(84 * var(--px));
      }
      /* A click on it opens the calendar, wherever it is. */
      ::-webkit-calendar-picker-indicator {
        position: absolute;
        inset: 0;
        width: 100%;
        height: 100%;
      }
    `,
  ];

  actions!: PersonalInfoActions;

  /** What the user has chosen and the record may not say yet. */
  @property({ attribute: false }) choices: { SEX?: string; BIRTHDAY?: string } = {};

  @query('x-tap-button') private changer!: XTapButton;

  private renderPicture() {
    return html`<div class="picture">
      <cache-image .src=${userBean.ICON} .icon=${userIcon} @click=${() => this.changer.click()}></cache-image>
      <x-tap-button kind="text" .act=${this.actions.changePicture}>点击修改头像</x-tap-button>
    </div>`;
  }

  /**
   * Android tells of a change when its calendar closes. Others tell of every turn of a wheel, and an iPhone begins an
   * empty field with today: there a day is chosen when the user leaves the field.
   */
  private takeBirthday({ type, target }: Event, shown: string): void {
    if (type === 'change' && !isAndroidAgent()) return;
    const { value } = target as HTMLInputElement;
    const isToday = new Date(`${value}T00:00`).toDateString() === new Date().toDateString();
    const isUntouched = type === 'blur' && !shown && isToday;
    if (isUntouched) this.requestUpdate();
    else if (value !== shown) this.actions.changeBirthday(value);
  }

  private renderBirthday(birthday: string) {
    const take = (event: Event) => this.takeBirthday(event, birthday);
    return html`<list-row arrow covered label="生日" value=${birthday || '请选择'}>
      <input
        slot="end"
        type="date"
        aria-label="生日"
        .value=${live(birthday)}
        @change=${take}
        @blur=${take}
      />
    </list-row>`;
  }

  override render() {
    if (!isLoggedIn()) return pleaseLogIn();
    const { actions } = this;
    const { NICK_NAME, SEX, BIRTHDAY, PHONE } = { ...userBean, ...this.choices };
    return html`
      ${this.renderPicture()}
      <div class="card">
        <list-row
          arrow
          label="昵称"
          value=${NICK_NAME || '点击修改昵称'}
          @click=${() => actions.openNickName()}
        ></list-row>
        <list-row
          arrow
          label="性别"
          value=${SEX_LABELS[SEX] ?? '请选择'}
          @click=${() => actions.chooseSex()}
        ></list-row>
        ${this.renderBirthday(dayOf(BIRTHDAY))}
        <list-row
          arrow
          label="绑定手机"
          value=${PHONE || '点击绑定手机'}
          @click=${() => actions.openBindPhone()}
        ></list-row>
      </div>
    `;
  }
}
