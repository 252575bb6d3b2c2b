import { busesFromPosition, busesFromStation, type LineDirection, queryLine } from '../../contract/bus';
import { lineAddress, stationAddress } from '../../framework/bus/BusLine';
import { rememberDirection } from '../../framework/bus/directionMemory';
import { favouriteAddresses, refreshFavourites, toggleFavourite } from '../../framework/bus/favourites';
import { pageParameters } from '../../framework/bus/pageAddress';
import { fire } from '../../framework/runtime/eventBus';
import { ToastEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { writeLocal } from '../../framework/runtime/localStore';
import { LINE_NOTICE_KEY } from '../../framework/runtime/storeKeys';
import { readEnvelope } from '../../framework/server/envelope';
import { RecordEvent } from '../../framework/server/events';
import { number } from '../../framework/server/sent';
import { Ajax } from '../Ajax';
import { type BusAd, loadAd, openAd } from '../ads/BusAd';
import { native } from '../host/chooseHost';
import { getPosition } from '../host/getPosition';
import type { HostPosition } from '../host/Native';
import { openTarget } from '../openTarget';
import type { BusPageDriver } from '../startBusPage';
import { busMarkers } from './busMarkers';
import { closeDailyAd, loadDailyAd } from './dailyAd';
import { type LineInfo, type LineStop, type LiveInfo, readLine, readLive } from './LineInfo';
import type { LineActions, LineView } from './LineView';
import { LiveCycle } from './LiveCycle';
import { nextBuses } from './nextBuses';

/** Shows a line in one direction and follows its buses, seen from the station where the user waits. */
export class LineBizDriver implements BusPageDriver, LineActions {
  private readonly id: number;
  private readonly name: string;
  private direction: number;
  /** The station from which the buses are counted; empty until somebody names one. */
  private stationId: string;
  private position?: Promise<HostPosition | undefined>;
  private info?: LineInfo;
  private readonly cycle = new LiveCycle(() => this.askLive());
  private looks = 0;
  private lastLookFailed = false;

  constructor(private readonly view: LineView) {
    view.actions = this;
    const { ID, NAME = '', BUS_DIRECTION, STOP_ID = '' } = pageParameters();
    this.id = number(ID);
    this.name = NAME;
    this.direction = number(BUS_DIRECTION, 2);
    this.stationId = STOP_ID;
  }

  onPageStart(): void {
    this.position = getPosition();
    fire(new RecordEvent('bus_line_search', { LINE_ID: String(this.id), LINE_NAME: this.name }));
    this.loadLine('加载中...');
    loadAd(textGlobal('APP_ROUTE_DETAIL')).then((ad) => {
      this.view.banner = ad;
    });
    loadDailyAd().then((ad) => {
      this.view.floatingAd = ad;
    });
  }

  onPagePause(): void {
    this.cycle.pause();
  }

  onPageResume(): void {
    this.cycle.resume();
    this.view.centreNext();
    this.showStar();
  }

  onMenuSelect(): void {
    const { longitude = '', latitude = '' } = this.station ?? this.info?.stops[0] ?? {};
    native.setMap({ id: this.id, direction: this.direction, longitude, latitude });
  }

  /** Shows the reply of the last visit at once, then asks. Gives whether there is something to show. */
  private async loadLine(waiting: string): Promise<boolean> {
    const asked = { id: this.id, direction: this.direction };
    const cacheKey = `BusStops-${asked.id}_${asked.direction}`;
    this.view.waiting = waiting;
    const stored = await native.getCache(cacheKey);
    const known = readEnvelope(stored);
    if (known?.code === '000000') this.showLine(readLine(known.body, asked));

    const reply = await Ajax(
      queryLine,
      {
        SUB_ROUTEID: String(asked.id),
        BUS_DIRECTION: String(asked.direction),
        CITY_CODE: textGlobal('citycode'),
      },
      { question: 'line' },
    );
    if (reply?.ok) {
      native.setCache(cacheKey, reply.text);
      if (reply.text !== stored) this.showLine(readLine(reply.body, asked));
    }
    if (!this.info) this.view.waiting = '';
    return Boolean(reply?.ok || stored);
  }

  private showLine(info: LineInfo): void {
    const { view } = this;
    this.info = info;
    rememberDirection(info.line);
    refreshFavourites([info.line]);
    if (info.notice) {
      writeLocal(LINE_NOTICE_KEY, JSON.stringify(info.notice.record));
      view.noticeTitle = info.notice.title;
    }
    view.info = info;
    view.centreNext();
    this.showStar();
    this.cycle.restart();
  }

  private showStar(): void {
    if (this.info) this.view.starred = favouriteAddresses().has(lineAddress(this.info.line));
  }

  private get station(): LineStop | undefined {
    return this.info?.stops.find(({ id }) => id === this.stationId);
  }

  private async askLive(): Promise<void> {
    const look = ++this.looks;
    const info = this.info!;
    const asked = { SUBROUTE_ID: this.id, TYPE: this.direction as LineDirection };
    const options = { question: 'live', quiet: this.lastLookFailed };
    const position = this.stationId ? undefined : await this.position;
    if (look !== this.looks) return;
    const reply = position
      ? await Ajax(
          busesFromPosition,
          { ...asked, LONGITUDE: position.longitude, LATITUDE: position.latitude },
          options,
        )
      : await Ajax(
          busesFromStation,
          { ...asked, SAME_ID: this.stationId || info.stops[0]?.id || '' },
          options,
        );
    // Of an unreachable city the user hears once, not every 8 seconds.
    this.lastLookFailed = !reply?.ok;
    if (reply?.ok && info === this.info) this.showLive(readLive(reply.body), info);
    this.view.waiting = '';
  }

  private showLive(live: LiveInfo, { line, stops }: LineInfo): void {
    const { view } = this;
    const markers = busMarkers(live.vehicles, stops, line.lastBus!, view.markers);
    view.markers = markers;
    view.nextBuses = nextBuses(live, line, markers.length > 0, new Date());
    this.stationId = live.stationId;
    view.station = this.station;
  }

  async swapDirection(): Promise<void> {
    const before = { direction: this.direction, stationId: this.stationId, info: this.info };
    const { view } = this;
    if (!before.info) return;
    this.direction = { 1: 2, 2: 1 }[this.direction] ?? this.direction;
    this.stationId = '';
    const { from, to } = before.info.line;
    view.info = { ...before.info, line: { ...before.info.line, from: to, to: from } };
    view.markers = [];
    view.nextBuses = [];
    if (await this.loadLine('正在换向···')) return;
    // The other way is not to be had: what stands on the screen must stay true.
    Object.assign(this, before);
    view.info = before.info;
    this.look('');
  }

  chooseStation(station: LineStop): void {
    this.stationId = station.id;
    this.view.station = station;
    this.look('正在定位···');
  }

  refresh(): void {
    if (this.info) this.look('正在刷新···');
    else this.loadLine('加载中...');
  }

  private look(waiting: string): void {
    this.view.waiting = waiting;
    this.cycle.restart();
  }

  toggleStar(): void {
    if (this.info) this.view.starred = toggleFavourite(this.info.line);
  }

  openStation(): void {
    if (this.station) native.Goto(stationAddress(this.station));
    else fire(new ToastEvent('当前没有定位站点'));
  }

  reportError(): void {
    native.Goto(`correction.html?SEGMENT_ID=${this.info?.segmentId ?? ''}`);
  }

  openCard(): void {
    native.Goto('buscard-app/cardinfo.html');
  }

  openNotice(): void {
    native.Goto('Notice_detail.html');
  }

  openBanner(ad: BusAd): void {
    openAd(ad);
  }

  openFloatingAd({ target }: BusAd): void {
    if (target) openTarget(target);
  }

  closeFloatingAd(): void {
    closeDailyAd();
    this.view.floatingAd = undefined;
  }
}
