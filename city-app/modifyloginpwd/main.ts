import { changePassword } from '../../contract/account';
import { startPage } from '../../framework/server/startPage';
import { LoginPwdBizDriver } from '../account/LoginPwdBizDriver';
import { LoginPwdView } from '../account/LoginPwdView';

const view = new LoginPwdView();
view.hasPassword = true;
new LoginPwdBizDriver(view, {
  call: changePassword,
  parameters: (current, next) => ({ OLD_PASSWD: current, NEW_PASSWD: next }),
  successText: '密码修改成功',
});
startPage({ view });
