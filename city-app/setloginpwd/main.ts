import { setPassword } from '../../contract/account';
import { post } from '../../framework/server/post';
import { startPage } from '../../framework/server/startPage';
import { checkPointTask } from '../../framework/widgets/checkPointTask';
import { LoginPwdBizDriver } from '../account/LoginPwdBizDriver';
import { LoginPwdView } from '../account/LoginPwdView';
import { accountPlaces } from '../accountPlaces';

const view = new LoginPwdView();
new LoginPwdBizDriver(view, (_, next) => post(setPassword, { NEW_PASSWD: next }), '密码设置成功');
startPage({ view, places: accountPlaces, afterCall: checkPointTask });
