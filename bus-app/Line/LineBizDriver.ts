import { lineAddress, stationAddress } from '../../framework/bus/BusLine';
import { rememberDirection } from '../../framework/bus/directionMemory';
import { favouriteAddresses, refreshFavourites, toggleFavourite } from '../../framework/bus/favourites';
import { pageParameters } from '../../framework/bus/pageAddress';
import { fire } from '../../framework/runtime/eventBus';
import { ToastEvent } from '../../framework/runtime/events';
import { writeLocal } from '../../framework/runtime/localStore';
import { LINE_NOTICE_KEY } from '../../framework/runtime/storeKeys';
import { readEnvelope } from '../../framework/server/envelope';
import { RecordEvent } from '../../framework/server/events';
import { list, number } from '../../framework/server/sent';
import { native } from '../host/chooseHost';
import { getPosition } from '../host/getPosition';
import type { BusPageDriver } from '../startBusPage';
import { busMarkers } from './busMarkers';
import { type AskedLine, askBuses, askLine } from './calls';
import { type LineInfo, type LineStop, type LiveInfo, readLine, readLive } from './LineInfo';
import type { LineActions, LineView } from './LineView';
import { LiveCycle } from './LiveCycle';
import { nextBuses } from './nextBuses';

const OTHER_DIRECTION: Record<number, number> = { 1: 2, 2: 1 };
const REFRESHING = '正在刷新···';
const OFFLINE = '网络不佳，恢复后自动更新';

/** Shows a line in one direction and follows its buses, seen from the station where the user waits. */
export class LineBizDriver implements BusPageDriver, LineActions {
  private readonly id: number;
  private readonly name: string;
  private direction: number;
  /** The station from which the buses are counted; empty until somebody names one. */
  private stationId: string;
  private readonly position = getPosition();
  /** What stands on the screen. It is of the other direction while the user waits for this one. */
  private info?: LineInfo;
  /** The line and direction that the server is asked for. */
  private loading?: AskedLine;
  private readonly cycle = new LiveCycle(() => this.look());
  private looks = 0;
  /** The first look whose answer is still worth something. */
  private firstLook = 0;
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
    fire(new RecordEvent('bus_line_search', { LINE_ID: String(this.id), LINE_NAME: this.name }));
    if (this.id) this.lookNow('加载中...');
  }

  onPagePause(): void {
    this.cycle.pause();
  }

  onPageResume(): void {
    this.cycle.resume();
    // What stands there is as old as the visit to the other page.
    if (this.info) this.view.waiting = REFRESHING;
    this.view.centreNext();
    this.showStar();
  }

  onMenuSelect(): void {
    const { longitude = '', latitude = '' } = this.station ?? this.info?.stops[0] ?? {};
    native.setMap({ id: this.id, direction: this.direction, longitude, latitude });
  }

  private lookNow(waiting: string): void {
    this.view.waiting = waiting;
    this.lastLookFailed = false;
    this.cycle.restart();
  }

  /** Answers to earlier looks are worth nothing any more. */
  private changeQuestion(): void {
    this.firstLook = this.looks + 1;
  }

  /** Looks where the buses are; a line that could not be loaded is asked for again. */
  private look(): void {
    if (this.info?.line.direction === this.direction) this.lookForBuses(this.info);
    else if (this.loading?.direction !== this.direction) this.loadLine();
  }

  /** Shows the line of the last visit at once, then asks for it. */
  private async loadLine(): Promise<void> {
    const asked = { id: this.id, direction: this.direction };
    const cacheKey = `BusStops-${asked.id}_${asked.direction}`;
    this.loading = asked;
    const stored = await native.getCache(cacheKey);
    if (asked !== this.loading) return;
    const known = readEnvelope(stored);
    if (known?.code === '000000') this.showLine(readLine(known.body, asked));

    const reply = await askLine(asked, this.lastLookFailed);
    // The user may have turned round meanwhile.
    if (asked !== this.loading) return;
    this.loading = undefined;
    // A line without stations is none.
    const isThere = reply?.ok && list(reply.body.BUS_STATIONS).length > 0;
    this.lastLookFailed = !isThere;
    if (isThere) {
      native.setCache(cacheKey, reply.text);
      if (reply.text !== stored) this.showLine(readLine(reply.body, asked));
    } else if (this.info?.line.direction !== this.direction) {
      this.view.waiting = reply ? '' : OFFLINE;
      if (this.info) this.turnBack(this.info);
      else if (!reply) this.cycle.retry();
    }
  }

  private showLine(info: LineInfo): void {
    const { view } = this;
    this.info = info;
    this.changeQuestion();
    rememberDirection(info.line);
    refreshFavourites([info.line]);
    if (info.notice) {
      writeLocal(LINE_NOTICE_KEY, JSON.stringify(info.notice.record));
      view.noticeTitle = info.notice.title;
    }
    view.info = info;
    view.station = this.station ?? view.station;
    view.centreNext();
    this.showStar();
    this.cycle.restart();
  }

  /** The other direction is not to be had: what stands on the screen must be true. */
  private turnBack(info: LineInfo): void {
    this.direction = info.line.direction;
    this.view.info = info;
    this.cycle.restart();
  }

  private showStar(): void {
    if (this.info) this.view.starred = favouriteAddresses().has(lineAddress(this.info.line));
  }

  private get station(): LineStop | undefined {
    return this.info?.stops.find(({ id }) => id === this.stationId);
  }

  private async lookForBuses(info: LineInfo): Promise<void> {
    const look = ++this.looks;
    const from = this.stationId || (await this.position) || info.stops[0]?.id || '';
    const reply = await askBuses(info.line, from, this.lastLookFailed);
    // Bad reception may answer later than the next look begins, which does no harm.
    if (look < this.firstLook) return;
    this.firstLook = look;
    // Of a city out of reach the user hears once, not every 8 seconds.
    this.lastLookFailed = !reply?.ok;
    this.view.waiting = reply ? '' : OFFLINE;
    if (reply?.ok) this.showBuses(readLive(reply.body), info);
  }

  private showBuses(live: LiveInfo, { line, stops }: LineInfo): void {
    const { view } = this;
    const markers = busMarkers(live.vehicles, stops, line.lastBus!, view.markers);
    view.markers = markers;
    view.nextBuses = nextBuses(live, line, markers.length > 0, new Date());
    if (stops.some(({ id }) => id === live.stationId)) this.stationId = live.stationId;
    view.station = this.station;
  }

  swapDirection(): void {
    const { info, view } = this;
    if (!info) return;
    this.direction = OTHER_DIRECTION[this.direction] ?? this.direction;
    this.stationId = '';
    const { line } = info;
    const isBack = line.direction === this.direction;
    view.info = isBack ? info : { ...info, line: { ...line, from: line.to, to: line.from } };
    view.markers = [];
    view.nextBuses = [];
    this.loading = undefined;
    this.changeQuestion();
    this.lookNow('正在换向···');
  }

  chooseStation(station: LineStop): void {
    this.stationId = station.id;
    this.view.station = station;
    this.view.nextBuses = [];
    this.changeQuestion();
    this.lookNow('正在定位···');
  }

  refresh(): void {
    this.lookNow(this.info ? REFRESHING : '加载中...');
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
}
