import type { ApiCall } from '../../contract/ApiCall';
import { changeIcon, updateUser } from '../../contract/account';
import { changeUser } from '../../domain/account/changeUser';
import { BindPhonePlace, NickNamePlace } from '../../domain/places/cityPlaces';
import { goToPlace } from '../../framework/page/moduleLoader';
import type { BizDriver } from '../../framework/page/startPage';
import { submitOnce } from '../../framework/page/submitOnce';
import { showActionSheet } from '../../framework/runtime/phone/dialogs';
import { userBean } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { pickPhotos } from '../../framework/server/uploadPhotos';
import type { PersonalInfoActions, PersonalInfoView } from './PersonalInfoView';
import { SEX_LABELS } from './sexLabels';

/** Side of the square picture, in pixels. */
const PICTURE_SIZE = 500;

/** Sends each change off at once. The page shows a choice before the city has it. */
export class PersonalInfoBizDriver implements BizDriver, PersonalInfoActions {
  constructor(private readonly view: PersonalInfoView) {
    view.actions = this;
  }

  onPageResume(): void {
    this.view.choices = {};
  }

  readonly changePicture = async (): Promise<void> => {
    const [ICON] = await pickPhotos(1, { width: PICTURE_SIZE, height: PICTURE_SIZE });
    if (ICON) await this.change(changeIcon, { ICON }, '头像更新成功');
  };

  chooseSex(): void {
    submitOnce(async () => {
      const entries = Object.entries(SEX_LABELS).map(([value, label]) => ({ value, label }));
      const SEX = await showActionSheet('', entries);
      if (!SEX) return;
      this.view.choices = { ...this.view.choices, SEX };
      this.change(updateUser, { SEX: SEX === '2' ? 2 : 1 }, '性别更新成功');
    });
  }

  changeBirthday(BIRTHDAY: string): void {
    // With a time the text counts as local; without one, today would be in the future until eight o'clock.
    if (new Date(`${BIRTHDAY}T00:00`) > new Date()) {
      toast('小主,你穿越了吧~');
      this.view.choices = { ...this.view.choices, BIRTHDAY: userBean.BIRTHDAY };
      return;
    }
    this.view.choices = { ...this.view.choices, BIRTHDAY };
    this.change(updateUser, { BIRTHDAY }, '生日更新成功');
  }

  openNickName(): void {
    goToPlace(NickNamePlace);
  }

  openBindPhone(): void {
    goToPlace(BindPhonePlace);
  }

  private async change<Change extends Record<string, unknown>>(
    call: ApiCall<Change, unknown>,
    change: Change,
    successText: string,
  ): Promise<void> {
    if (!(await changeUser(call, change))) return;
    toast(successText);
    this.view.requestUpdate();
  }
}
