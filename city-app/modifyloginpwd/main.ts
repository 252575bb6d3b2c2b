import { changePassword } from '../../contract/account';
import { startLoginPwdPage } from '../../domain/account/startLoginPwdPage';

startLoginPwdPage({
  call: changePassword,
  hasPassword: true,
  parameters: (current, next) => ({ OLD_PASSWD: current, NEW_PASSWD: next }),
  successText: '密码修改成功',
});
