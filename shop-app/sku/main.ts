import { startGoodsPage } from '../../domain/goods/startGoodsPage';
import { appPlaces } from '../../domain/places/appPlaces';
import { withValues } from '../../framework/runtime/withValues';
import { SkuDetailBizDriver } from './SkuDetailBizDriver';
import { SkuDetailView } from './SkuDetailView';

const isOffline = new URLSearchParams(location.search).get('stype') === '4';
const view = new SkuDetailView();
const driver = new SkuDetailBizDriver(view, isOffline);

startGoodsPage({
  content: withValues(view, { actions: driver, offline: isOffline }),
  loadGoods: driver.loadGoods,
  share: driver.share,
  onSeen: driver.onSeen,
  places: appPlaces,
});
