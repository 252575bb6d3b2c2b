import { unreadMessageCount } from '../../contract/messages';
import {
  type BusLine,
  type BusStation,
  lineAddressFrom,
  stationAddress,
} from '../../domain/bus/lines/BusLine';
import { rememberDirection } from '../../domain/bus/lines/directionMemory';
import { favouriteKeys, toggleFavourite } from '../../domain/bus/lines/favourites';
import type { BizDriver } from '../../framework/page/startPage';
import { submitOnce } from '../../framework/page/submitOnce';
import { openNewsDetail } from '../../framework/runtime/phone/news';
import { listenPush } from '../../framework/runtime/phone/pushMessages';
import { askShell, registerWithShell } from '../../framework/runtime/phone/shell';
import { openPage } from '../../framework/runtime/places/routers';
import { isLoggedIn } from '../../framework/runtime/store/session';
import { post, unheard } from '../../framework/server/post';
import { number } from '../../framework/server/sent';
import { Headlines } from './Headlines';
import type { HomeActions, HomeView } from './HomeView';
import { NearbyBuses } from './NearbyBuses';
import { onLogoutPush } from './onLogoutPush';
import { openModule, openWanted } from './openModule';
import { openScanned } from './openScanned';
import { reloadAppConfig } from './reloadAppConfig';

const LOGOUT_MESSAGE = '90001';

/** Shows what the phone knows at once, and then what is new each time the page is seen again. */
export class HomeBizDriver implements BizDriver, HomeActions {
  private readonly nearbyBuses: NearbyBuses;
  private readonly headlines: Headlines;

  constructor(private readonly view: HomeView) {
    view.actions = this;
    view.favourites = favouriteKeys();
    this.nearbyBuses = new NearbyBuses((change) => {
      view.nearby = { ...view.nearby, ...change };
    });
    this.headlines = new Headlines((headlines) => {
      view.headlines = headlines;
    });
  }

  onPageStart(): void {
    listenPush(LOGOUT_MESSAGE, 'onLogoutPush', (message) => {
      onLogoutPush(message);
      this.queryUnreadCount();
    });
    registerWithShell('x_ui', 'setRefreshFlag', true);
    this.refreshHome();
  }

  onPageResume(): void {
    openWanted();
    this.refreshHome();
  }

  onRefresh(): Promise<void> {
    return this.refreshHome();
  }

  private refreshHome(): Promise<void> {
    this.view.favourites = favouriteKeys();
    this.headlines.load();
    this.queryUnreadCount();
    reloadAppConfig();
    return this.nearbyBuses.reload();
  }

  private async queryUnreadCount(): Promise<void> {
    const body = isLoggedIn() ? await post(unreadMessageCount, {}, unheard) : undefined;
    this.view.unreadCount = number(body?.COUNT);
  }

  handleHeaderCall(text: string): void {
    if (text === 'scan') submitOnce(this.scan);
    else openModule(text);
  }

  private readonly scan = async (): Promise<void> => {
    const code = await askShell('x_scanner', 'scanQRCode').catch(() => '');
    if (code) openScanned(code);
  };

  readonly openHeadline = openNewsDetail;

  openStation(station: BusStation): void {
    openPage(`bus-app/${stationAddress(station)}`);
  }

  openLine(line: BusLine, station: BusStation): void {
    openPage(`bus-app/${lineAddressFrom(station.id, line)}`);
  }

  readonly rememberDirection = rememberDirection;

  toggleStar(line: BusLine): void {
    toggleFavourite(line);
    this.view.favourites = favouriteKeys();
  }

  async openGPSSetting(): Promise<void> {
    await askShell('x_location', 'openGPSSetting').catch(() => {});
    this.nearbyBuses.reload();
  }
}
