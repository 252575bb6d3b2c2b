import { pointTaskDone } from '../../contract/points';
import { appPlaces } from '../../domain/places/appPlaces';
// Completes the task of a page that closed before the city answered.
import '../../domain/points/checkPointTask';
import { startPage } from '../../framework/page/startPage';
import { PointTaskBizDriver } from './PointTaskBizDriver';
import { PointTaskView } from './PointTaskView';

const view = new PointTaskView();
const driver = new PointTaskBizDriver(view);
startPage({
  view,
  driver,
  places: appPlaces,
  // A task that was done on another page may be completed only here.
  afterCall: (path) => path === pointTaskDone.path && driver.onPageResume(),
});
