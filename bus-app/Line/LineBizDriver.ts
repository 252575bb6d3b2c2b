import { native } from '../../domain/bus/host/chooseHost';
import type { BusPageDriver } from '../../domain/bus/host/startBusPage';
import { lineAddress, stationAddress } from '../../domain/bus/lines/BusLine';
import { rememberDirection } from '../../domain/bus/lines/directionMemory';
import { favouriteAddresses, refreshFavourites, toggleFavourite } from '../../domain/bus/lines/favourites';
import { OFFLINE } from '../../domain/bus/offlineText';
import { pageParameters } from '../../domain/bus/pageAddress';
import { fire } from '../../framework/runtime/eventBus';
import { ToastEvent } from '../../framework/runtime/events';
import { writeLocal } from '../../framework/runtime/localStore';
import { LINE_NOTICE_KEY } from '../../framework/runtime/storeKeys';
import { readEnvelope } from '../../framework/server/envelope';
import { RecordEvent } from '../../framework/server/events';
import { number } from '../../framework/server/sent';
import { BusWatch } from './BusWatch';
import { askLine } from './calls';
import { type AskedLine, type LineInfo, type LineNotice, type LineStop, readLine } from './LineInfo';
import type { LineActions, LineView } from './LineView';
import { LiveCycle } from './LiveCycle';

const OTHER_DIRECTION: Record<number, number> = { 1: 2, 2: 1 };
const LOADING = '加载中...';
const REFRESHING = '正在刷新···';
const REFUSED = '暂时查不到，稍后会自动重试';

/** Shows a line in the direction that the user wants, and keeps what is known of its buses up to date. */
export class LineBizDriver implements BusPageDriver, LineActions {
  private readonly id: number;
  private readonly name: string;
  /** While it is on its way, the other one stands on the screen. */
  private direction: number;
  /** What the server is asked for. */
  private loading?: AskedLine;
  private readonly buses: BusWatch;
  private readonly cycle = new LiveCycle(() => this.look());
  /** The user has heard that no answers come, and does not hear it again every 8 seconds. */
  private isTroubleKnown = false;

  constructor(private readonly view: LineView) {
    view.actions = this;
    const { ID, NAME = '', BUS_DIRECTION, STOP_ID } = pageParameters();
    this.id = number(ID);
    this.name = NAME;
    this.direction = number(BUS_DIRECTION, 2);
    this.buses = new BusWatch(view, STOP_ID);
  }

  onPageStart(): void {
    fire(new RecordEvent('bus_line_search', { LINE_ID: String(this.id), LINE_NAME: this.name }));
    this.refresh();
  }

  onPagePause(): void {
    this.cycle.pause();
  }

  onPageResume(): void {
    this.cycle.resume();
    this.view.centreNext();
    this.showStar();
    this.buses.dropOldNews();
    // What stands there is as old as the visit to the other page.
    if (this.view.info) this.view.waiting = REFRESHING;
    else this.refresh();
  }

  onMenuSelect(): void {
    const { longitude = '', latitude = '' } = this.buses.station ?? this.view.info?.stops[0] ?? {};
    native.setMap({ id: this.id, direction: this.direction, longitude, latitude });
  }

  refresh(): void {
    this.lookNow(this.view.info ? REFRESHING : LOADING);
  }

  private lookNow(waiting: string): void {
    this.view.waiting = waiting;
    this.isTroubleKnown = false;
    this.cycle.restart();
  }

  /** Looks where the buses are; a line that is not there yet comes first. */
  private async look(): Promise<void> {
    const { info } = this.view;
    if (info?.line.direction === this.direction) {
      this.report(await this.buses.look(info, this.isTroubleKnown));
    } else if (!this.loading) {
      this.loadLine();
    }
  }

  /** Says why nothing new comes, if that is so. */
  private report(reply?: { ok: boolean }): void {
    this.isTroubleKnown = !reply?.ok;
    if (!reply) this.view.waiting = OFFLINE;
    else this.view.waiting = reply.ok ? '' : REFUSED;
  }

  /** Shows the line of the last visit at once, then asks for it. */
  private async loadLine(): Promise<void> {
    const asked = { id: this.id, direction: this.direction };
    const cacheKey = `BusStops-${asked.id}_${asked.direction}`;
    this.loading = asked;
    const stored = await native.getCache(cacheKey);
    if (asked !== this.loading) return;
    const known = readEnvelope(stored);
    const isKnown = known?.code === '000000';
    if (isKnown) this.showLine(readLine(known.body, asked));

    // When a known line does not come, the look for its buses tells the user why.
    const reply = await askLine(asked, isKnown || this.isTroubleKnown);
    // The user may have turned round meanwhile.
    if (asked !== this.loading) return;
    this.loading = undefined;
    if (reply?.ok) {
      native.setCache(cacheKey, reply.text);
      if (reply.text !== stored) this.showLine(readLine(reply.body, asked));
    } else if (!isKnown) {
      this.report(reply);
      if (this.view.turning) this.turnBack();
      else if (!reply) this.cycle.retry();
    }
  }

  private showLine(info: LineInfo): void {
    const { view } = this;
    rememberDirection(info.line);
    refreshFavourites([info.line]);
    view.info = info;
    view.turning = false;
    view.notice = info.notice ?? view.notice;
    view.station = this.buses.station ?? view.station;
    view.centreNext();
    this.showStar();
    this.buses.forgetLooks();
    this.cycle.restart();
  }

  private showStar(): void {
    const { info } = this.view;
    if (info) this.view.starred = favouriteAddresses().has(lineAddress(info.line));
  }

  swapDirection(): void {
    const { view } = this;
    this.direction = OTHER_DIRECTION[this.direction] ?? this.direction;
    this.loading = undefined;
    view.turning = view.info?.line.direction !== this.direction;
    view.markers = [];
    this.buses.countFrom();
    this.lookNow('正在换向···');
  }

  /** The other direction is not to be had: what stands on the screen must be true. */
  private turnBack(): void {
    this.direction = this.view.info!.line.direction;
    this.view.turning = false;
    this.cycle.restart();
  }

  chooseStation(station: LineStop): void {
    this.view.station = station;
    this.buses.countFrom(station.id);
    this.lookNow('正在定位···');
  }

  toggleStar(): void {
    this.view.starred = toggleFavourite(this.view.info!.line);
  }

  openStation(): void {
    const { station } = this.buses;
    if (station) native.Goto(stationAddress(station));
    else fire(new ToastEvent('当前没有定位站点'));
  }

  reportError(): void {
    native.Goto(`correction.html?SEGMENT_ID=${this.view.info!.segmentId}`);
  }

  openCard(): void {
    native.Goto('buscard-app/cardinfo.html');
  }

  openNotice({ record }: LineNotice): void {
    writeLocal(LINE_NOTICE_KEY, JSON.stringify(record));
    native.Goto('Notice_detail.html');
  }
}
