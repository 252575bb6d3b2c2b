import { openApplyPage, openRecordPage } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { callPlugin } from '../../framework/runtime/phone/callPlugin';
import { CardCenterView } from './CardCenterView';

const view = new CardCenterView();
view.actions = {
  openApplyPage,
  openRecordPage,
  recharge() {
    const params = ['USERID', 'APPSESSION'];
    if (checkLogin()) callPlugin({ varName: 'x_thirdparty', funName: 'openCardRecharge', params });
  },
};
startPage({ view, places: appPlaces });
