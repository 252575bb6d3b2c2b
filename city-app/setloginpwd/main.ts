import { setPassword } from '../../contract/account';
import { LoginPwdBizDriver } from '../../domain/account/LoginPwdBizDriver';
import { LoginPwdView } from '../../domain/account/LoginPwdView';
import { startPage } from '../../framework/server/startPage';

const view = new LoginPwdView();
new LoginPwdBizDriver(view, {
  call: setPassword,
  parameters: (_, next) => ({ NEW_PASSWD: next }),
  successText: '密码设置成功',
});
startPage({ view });
