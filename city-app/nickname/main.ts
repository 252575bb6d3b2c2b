import { html } from 'lit';
import { updateUser } from '../../contract/account';
import { changeUser } from '../../domain/account/changeUser';
import { checkLastPointTask } from '../../domain/points/checkPointTask';
import { userBean } from '../../framework/runtime/store/session';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import './NickNameInput';

startFormPage<'nickname'>({
  fields: () => html`<div class="card">
    <nick-name-input name="nickname" enterkeyhint="done" .value=${userBean.NICK_NAME}></nick-name-input>
  </div>`,
  button: '保存',
  async send({ nickname }) {
    if (!(await changeUser(updateUser, { NICK_NAME: nickname }))) return;
    await toastAndGoBack('昵称更新成功！', checkLastPointTask(updateUser.path));
  },
});
