import { changePassword } from '../../contract/account';
import { startLoginPwdPage } from '../../domain/account/startLoginPwdPage';
import { ask } from '../../framework/server/post';

startLoginPwdPage({
  call: changePassword,
  hasPassword: true,
  parameters: (current, next) => ({ OLD_PASSWD: current, NEW_PASSWD: next }),
  /** Only the password in force can be changed into itself. A refusal may have other reasons. */
  async findOut(next) {
    const reply = await ask(changePassword, { OLD_PASSWD: next, NEW_PASSWD: next }, { quiet: true });
    return reply?.ok ? {} : undefined;
  },
  successText: '密码修改成功',
});
