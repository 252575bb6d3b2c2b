import { changePassword } from '../../contract/account';
import { post } from '../../framework/server/post';
import { startPage } from '../../framework/server/startPage';
import { checkPointTask } from '../../framework/widgets/checkPointTask';
import { LoginPwdBizDriver } from '../account/LoginPwdBizDriver';
import { LoginPwdView } from '../account/LoginPwdView';
import { accountPlaces } from '../accountPlaces';

const view = new LoginPwdView();
view.hasPassword = true;
new LoginPwdBizDriver(
  view,
  (current, next) => post(changePassword, { OLD_PASSWD: current, NEW_PASSWD: next }),
  '密码修改成功',
);
startPage({ view, places: accountPlaces, afterCall: checkPointTask });
