import { html } from 'lit';
import { applyForVirtualCard } from '../../contract/applications';
import {
  CardState,
  VirtualApplicationState,
  virtualCardApplication,
  virtualCardList,
} from '../../contract/cards';
import { nameFault, phoneFault } from '../../domain/account/accountFaults';
import { withValues } from '../../framework/runtime/withValues';
import '../../domain/ads/AbsAD';
import { applicantRows, readApplicant } from '../../domain/cards/applicantRows';
import { appPlaces } from '../../domain/places/appPlaces';
import type { Result } from '../../domain/results/Result';
import { ResultView } from '../../domain/results/ResultView';
import { textGlobal } from '../../framework/runtime/globals';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { pageText } from '../../framework/runtime/store/pageText';
import { findGone, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import { whole } from '../../framework/server/sent';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import { UpLoadCell } from '../../framework/widgets/forms/UpLoadCell';
import { isValidIdNumber } from './isValidIdNumber';

const photo = withValues(new UpLoadCell(), {
  label: '身份证照片',
  invitation: '上传身份证照片',
  note: '请拍摄本人信息面，文字清晰、四角完整',
  wanted: '请上传身份证照片',
});

/** What the page says of an empty row, and of one that is wrong. */
const check = (empty: string, wrong: string, isWrong: (typed: string) => unknown) => (typed: string) => {
  if (!typed) return empty;
  return isWrong(typed) ? wrong : '';
};

const applicant = applicantRows(
  {
    label: '姓名',
    placeholder: '请输入姓名 (必填)',
    check: check('姓名不能为空', '姓名长度为2-5个中文', nameFault),
  },
  {
    label: '手机号',
    placeholder: '请输入正确的手机号 (必填)',
    check: check('手机号不能为空', '手机号格式不正确', phoneFault),
  },
  {
    label: '身份证号',
    placeholder: '请输入身份证号 (必填)',
    check: check('身份证号不能为空', '身份证号格式不正确', (number) => !isValidIdNumber(number)),
  },
);

const CARD_TYPE = 'zdk_buscard';

/** Looks whether the user has applied, since an earlier application was refused. */
async function findApplication() {
  const hasApplied = await findGone(virtualCardList, {}, saying({ CARD_TYPE, STATE: CardState.notOpened }));
  if (!hasApplied) return hasApplied;
  const application = await post(virtualCardApplication, { CARD_TYPE }, { quiet: true });
  return application && whole(application.STATE) !== VirtualApplicationState.refused && {};
}

/** The application has been sent off from here. */
const submitted = pageText('submitted', 'phone');

/** Takes the place of the form, also when the phone loads the page anew. */
function showSubmitted(): void {
  const result: Result = {
    state: 'success',
    title: '提交成功',
    note: `恭喜您的个人认证信息已提交成功！\n${textGlobal('cityappname')}会尽快验证您的信息，并及时通知您，\n谢谢您的支持！`,
    below: html`<abs-ad
      class="ad"
      slotId=${textGlobal('APP_VIRTUAL_APPLY_SUCCESS')}
      .adHeight=${300}
    ></abs-ad>`,
  };
  setTitle('提交成功');
  scrollTo(0, 0);
  form.replaceWith(withValues(new ResultView(), { result }));
}

const form = startFormPage<'REAL_NAME' | 'PHONE_NO' | 'ID_CARD_NUMBER'>({
  places: appPlaces,
  fields: () => html`
    <div class="card">${applicant}</div>
    <div class="card inside">${photo}</div>
  `,
  button: '提交',
  bottom: true,
  async send(values) {
    const application = { ...readApplicant(values), ID_CARD_PHOTO: photo.address };
    if (!(await post(applyForVirtualCard, application, { findOut: findApplication }))) return;
    submitted.keep('1');
    showSubmitted();
  },
});

if (submitted.read()) showSubmitted();
