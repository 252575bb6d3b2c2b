import { appPlaces } from '../../domain/places/appPlaces';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { startPage } from '../../framework/page/startPage';
import { SmartCardBizDrivier } from './SmartCardBizDrivier';
import { SmartCardView } from './SmartCardView';

const view = new SmartCardView();
startPage({
  view,
  driver: new SmartCardBizDrivier(view),
  places: appPlaces,
  afterCall: checkPointTask,
});
