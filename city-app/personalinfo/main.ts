import { appPlaces } from '../../domain/places/appPlaces';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { startPage } from '../../framework/page/startPage';
import { PersonalInfoBizDriver } from './PersonalInfoBizDriver';
import { PersonalInfoView } from './PersonalInfoView';

const view = new PersonalInfoView();
startPage({
  view,
  driver: new PersonalInfoBizDriver(view),
  places: appPlaces,
  afterCall: checkPointTask,
});
