import { setPassword } from '../../contract/account';
import { startPage } from '../../framework/server/startPage';
import { LoginPwdBizDriver } from '../account/LoginPwdBizDriver';
import { LoginPwdView } from '../account/LoginPwdView';

const view = new LoginPwdView();
new LoginPwdBizDriver(view, {
  call: setPassword,
  parameters: (_, next) => ({ NEW_PASSWD: next }),
  successText: '密码设置成功',
});
startPage({ view });
