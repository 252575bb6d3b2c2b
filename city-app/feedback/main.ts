import { html } from 'lit';
import { addFeedback, feedbackTypes } from '../../contract/feedback';
import { optionalPhoneFault } from '../../domain/account/accountFaults';
import { ProblemTypes, readProblemTypes } from '../../domain/feedback/ProblemTypes';
import { sendReport } from '../../domain/feedback/sendReport';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { withValues } from '../../framework/runtime/withValues';
import { post } from '../../framework/server/post';
import '../../framework/widgets/forms/InputRow';
import '../../framework/widgets/forms/PhoneRow';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';

const contentFault = (text: string) => (text ? undefined : '请输入您要反馈的内容');

const types = withValues(new ProblemTypes(), {
  className: 'card inside',
  wanted: '请选择您要反馈的问题类型',
  ask: async () => readProblemTypes(await post(feedbackTypes, {})),
});

/** Takes what users have to say about the app and the buses. */
startFormPage<'content' | 'phone'>({
  fields: () => html`
    <h2>选择你要反馈的问题类型</h2>
    ${types}
    <h2>您的反馈</h2>
    <div class="card">
      <input-row
        name="content"
        lines="5"
        maxlength="300"
        counted
        placeholder="请输入您要反馈的内容"
        .check=${contentFault}
      ></input-row>
    </div>
    <h2>联系方式</h2>
    <div class="card">
      <phone-row
        name="phone"
        type="text"
        inputmode="tel"
        placeholder="手机号码，选填"
        .check=${optionalPhoneFault}
      ></phone-row>
    </div>
  `,
  button: '提交意见',
  async send({ content, phone }) {
    const { id, name } = types.chosen!;
    const isTaken = await sendReport(addFeedback, {
      TYPE_ID: id,
      TYPE: name,
      CONTENT: content,
      ...(phone && { PHONE_NO: phone }),
    });
    if (isTaken) await toastAndGoBack('提交成功');
  },
});
