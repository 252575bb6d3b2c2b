import { startGoodsPage } from '../../domain/goods/startGoodsPage';
import { appPlaces } from '../../domain/places/appPlaces';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { withValues } from '../../framework/runtime/withValues';
import { TryLuckDetailBizDriver } from './TryLuckDetailBizDriver';
import { TryLuckDetailView } from './TryLuckDetailView';

const view = new TryLuckDetailView();
const driver = new TryLuckDetailBizDriver(view);

startGoodsPage({
  content: withValues(view, { actions: driver }),
  loadGoods: driver.loadGoods,
  share: driver.share,
  isLive: true,
  places: appPlaces,
  afterCall: checkPointTask,
});
