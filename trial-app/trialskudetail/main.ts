import { startGoodsPage } from '../../domain/goods/startGoodsPage';
import { appPlaces } from '../../domain/places/appPlaces';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { TrialSkuDetailBizDriver } from './TrialSkuDetailBizDriver';
import { TrialSkuDetailView } from './TrialSkuDetailView';

const content = new TrialSkuDetailView();
const { loadGoods, share } = new TrialSkuDetailBizDriver(content);

startGoodsPage({
  content,
  loadGoods,
  share,
  // Pieces go fast, and who comes back may have joined.
  isLive: true,
  places: appPlaces,
  afterCall: checkPointTask,
});
