import type { LineBody } from '../../contract/bus';
import { ReplyCode } from '../../contract/replyCodes';
import { native } from '../../domain/bus/host/chooseHost';
import { lineKey, stationAddress } from '../../domain/bus/lines/BusLine';
import { rememberDirection } from '../../domain/bus/lines/directionMemory';
import { favouriteKeys, refreshFavourites, toggleFavourite } from '../../domain/bus/lines/favourites';
import { pageParameters } from '../../domain/bus/pageAddress';
import { lineNotice } from '../../domain/bus/storeKeys';
import { Poller, type Question } from '../../framework/page/Poller';
import type { BizDriver } from '../../framework/page/startPage';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { pageText } from '../../framework/runtime/store/pageText';
import { toast } from '../../framework/runtime/toast';
import { readEnvelope } from '../../framework/server/envelope';
import type { Reply } from '../../framework/server/exchange';
import { checkWanted, isRefusal } from '../../framework/server/failures';
import { number } from '../../framework/server/sent';
import { OFFLINE } from '../../framework/widgets/lists/offlineText';
import { BusWatch } from './BusWatch';
import { askLine } from './calls';
import { type AskedLine, type LineInfo, type LineNotice, type LineStop, readLine } from './LineInfo';
import type { LineActions, LineView } from './LineView';

const OTHER_DIRECTION: Record<number, number> = { 1: 2, 2: 1 };
const PERIOD = 8000;

const LOADING = '加载中...';
const REFRESHING = '正在刷新···';
const REFUSED = '暂时查不到，稍后会自动重试';

/** Browsers load the page anew for who comes back to it. */
const shownDirection = pageText('direction', 'phone');

const cacheKeyOf = (line: AskedLine): string => `BusStops-${lineKey(line)}`;

/** Shows a line in the direction that the user wants, and keeps what is known of its buses up to date. */
export class LineBizDriver implements BizDriver, LineActions {
  private readonly id: number;
  private readonly name: string;
  /** While it is on its way, the other one stands on the screen. */
  private direction: number;
  private readonly buses: BusWatch;
  /** After a return the phone has enough to do: the first look waits as long as any other, if there is something to see. */
  private readonly poller = new Poller((question) => this.look(question), {
    everyMs: PERIOD,
    afterResumeMs: PERIOD,
  });

  constructor(private readonly view: LineView) {
    view.actions = this;
    const { ID, NAME = '', BUS_DIRECTION, STOP_ID } = pageParameters();
    this.id = number(ID);
    this.name = NAME;
    this.direction = number(shownDirection.read() ?? BUS_DIRECTION, 2);
    this.buses = new BusWatch(view, STOP_ID ?? '', () => this.poller.restart());
  }

  onPageStart(): void {
    fire(new RecordEvent('bus_line_search', { LINE_ID: String(this.id), LINE_NAME: this.name }));
    this.refresh();
  }

  onPageResume(): void {
    this.view.centreStation();
    this.showStar();
    this.buses.dropOldNews();
    // Buses that were there a moment ago do for now.
    if (this.view.nextBuses.length) this.view.waiting = '';
    else this.refresh();
  }

  onMenuSelect(): void {
    const { longitude = '', latitude = '' } = this.view.station ?? this.view.info?.stops[0] ?? {};
    native.setMap({ id: this.id, direction: this.direction, longitude, latitude });
  }

  refresh(): void {
    this.view.waiting = this.view.info ? REFRESHING : LOADING;
    this.poller.start();
  }

  private lookAnew(waiting: string): void {
    this.view.waiting = waiting;
    this.poller.restart();
  }

  /** Looks where the buses are; a line that is not there yet comes first. */
  private async look(question: Question): Promise<void> {
    if (this.view.info?.line.direction !== this.direction) {
      const reply = await this.loadLine(question);
      if (!reply?.ok) {
        this.report(reply);
        if (!this.view.turning) return;
        this.turnBack();
      }
    }
    this.report(await this.buses.look(this.view.info!, question));
  }

  /** Says why nothing new comes, if that is so. */
  private report(reply?: { ok: boolean }): void {
    if (!reply) this.view.waiting = OFFLINE;
    else this.view.waiting = reply.ok ? '' : REFUSED;
  }

  /**
   * Shows the line of the last visit at once, else asks for it. Gives whether there is one. Searches know no directions,
   * and some lines run one way only: the first no may be that of the other way.
   */
  private async loadLine(
    question: Question,
    mayTurn = !this.view.info,
  ): Promise<{ ok: boolean } | undefined> {
    const asked = { id: this.id, direction: this.direction };
    const stored = await native.getCache(cacheKeyOf(asked));
    checkWanted(question.signal);
    const known = readEnvelope(stored);
    const info = known?.code === ReplyCode.success ? readLine(known.body, asked) : undefined;
    if (info?.stops.length) {
      this.showLine(info);
      this.refreshLine(asked, stored);
      return { ok: true };
    }
    const reply = await askLine(asked, {
      ...question,
      onFailure: (failure) => (mayTurn && isRefusal(failure)) || question.onFailure(failure),
    });
    if (reply?.ok) this.keepLine(asked, reply);
    else if (reply && mayTurn) {
      // A look beside this one may have done so.
      if (asked.direction === this.direction) this.turn();
      return this.loadLine(question, false);
    }
    return reply;
  }

  /** Who sees the line of the last visit has it renewed in silence: the look for its buses tells what is wrong. */
  private async refreshLine(asked: AskedLine, stored: string): Promise<void> {
    const reply = await askLine(asked, { quiet: true });
    if (!reply?.ok || reply.text === stored || asked.direction !== this.direction) return;
    // The notice of the last visit may have ended.
    if (this.view.info?.notice) this.view.notice = undefined;
    this.keepLine(asked, reply);
  }

  private keepLine(asked: AskedLine, { text, body }: Reply<LineBody>): void {
    native.setCache(cacheKeyOf(asked), text);
    this.showLine(readLine(body, asked));
  }

  private showLine(info: LineInfo): void {
    const { view } = this;
    // A look beside this one may have given it up.
    this.direction = info.line.direction;
    rememberDirection(info.line);
    shownDirection.keep(String(this.direction));
    refreshFavourites([info.line]);
    view.info = info;
    view.turning = false;
    view.notice = info.notice ?? view.notice;
    view.station = this.buses.station ?? view.station;
    view.centreStation();
    this.showStar();
  }

  private showStar(): void {
    const { info } = this.view;
    if (info) this.view.starred = favouriteKeys().has(lineKey(info.line));
  }

  private turn(): void {
    this.direction = OTHER_DIRECTION[this.direction] ?? this.direction;
  }

  swapDirection(): void {
    const { view } = this;
    this.turn();
    view.turning = view.info?.line.direction !== this.direction;
    view.markers = [];
    this.buses.countFrom();
    this.lookAnew('正在换向···');
  }

  /** The other direction is not to be had: what stands on the screen must be true. */
  private turnBack(): void {
    this.direction = this.view.info!.line.direction;
    this.view.turning = false;
  }

  chooseStation(station: LineStop): void {
    this.view.station = station;
    this.buses.countFrom(station.id);
    this.lookAnew('正在定位···');
  }

  toggleStar(): void {
    this.view.starred = toggleFavourite(this.view.info!.line);
  }

  openStation(): void {
    const { station } = this.view;
    if (station) native.Goto(stationAddress(station));
    else toast('当前没有定位站点');
  }

  reportError(): void {
    native.Goto(`correction.html?SEGMENT_ID=${this.view.info!.segmentId}`);
  }

  openCard(): void {
    native.Goto('buscard-app/cardinfo.html');
  }

  openNotice({ record }: LineNotice): void {
    lineNotice.leave(record);
    native.Goto('Notice_detail.html');
  }
}
