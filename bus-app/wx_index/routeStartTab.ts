import { RouteStartBizDriver } from '../../domain/bus/routes/RouteStartBizDriver';
import { RouteStartView } from '../../domain/bus/routes/RouteStartView';
import type { TabPage } from './laterTab';

export function routeStartTab(): TabPage {
  const view = new RouteStartView();
  view.startHint = '输入起点';
  return { view, driver: new RouteStartBizDriver(view, '请输入起点') };
}
