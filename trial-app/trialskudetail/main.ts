import { startGoodsPage } from '../../domain/goods/startGoodsPage';
import { appPlaces } from '../../domain/places/appPlaces';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { adoptTrialSkuParams } from '../../domain/trials/openTrialPages';
import { TrialSkuDetailBizDriver } from './TrialSkuDetailBizDriver';
import { TrialSkuDetailView } from './TrialSkuDetailView';

adoptTrialSkuParams();
const content = new TrialSkuDetailView();
const { loadGoods, share, refresh } = new TrialSkuDetailBizDriver(content);

startGoodsPage({
  content,
  loadGoods,
  share,
  onSeen: refresh,
  places: appPlaces,
  dropRepeatedAddress: true,
  afterCall: checkPointTask,
});
