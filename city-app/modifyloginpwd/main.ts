import { changePassword } from '../../contract/account';
import { LoginPwdBizDriver } from '../../domain/account/LoginPwdBizDriver';
import { LoginPwdView } from '../../domain/account/LoginPwdView';
import { startPage } from '../../framework/server/startPage';

const view = new LoginPwdView();
view.hasPassword = true;
new LoginPwdBizDriver(view, {
  call: changePassword,
  parameters: (current, next) => ({ OLD_PASSWD: current, NEW_PASSWD: next }),
  successText: '密码修改成功',
});
startPage({ view });
