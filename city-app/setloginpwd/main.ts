import { setPassword } from '../../contract/account';
import { startLoginPwdPage } from '../../domain/account/startLoginPwdPage';

startLoginPwdPage({
  call: setPassword,
  parameters: (_, next) => ({ NEW_PASSWD: next }),
  successText: '密码设置成功',
});
