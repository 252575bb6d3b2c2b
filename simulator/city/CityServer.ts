import type { IncomingHttpHeaders } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import type { ApiCall } from '../../contract/ApiCall';
import { ReplyCode } from '../../contract/replyCodes';
import { deployment } from '../../deployment/simulatedCity';
import { normalizeApiPath } from '../../framework/server/normalizeApiPath';
import { type CityScene, calmScene } from '../CityScene';
import type { DeskEvent } from '../DeskEvent';
import { withLongNames } from '../longNames';
import { Agenda } from './Agenda';
import { type Answer, type Asker, Breakdown, type City, type Fault, Refusal } from './answer';
import { parts } from './parts';
import { Residents } from './Residents';
import { Scenes } from './Scenes';
import { Shop } from './shop/Shop';
import { signatureFault } from './signatureFault';
import { minutesToNoon } from './times';

/** A request as it comes in, with its address below the API base. */
interface CityRequest {
  method: string;
  path: string;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: string;
}

/** A request that was answered, for stories that read what pages asked. */
export interface Asked<Parameters = unknown> {
  path: string;
  parameters: Parameters;
  sessionId: string;
  query: URLSearchParams;
  /** Whether the city said yes, also where nobody heard it. */
  isDone: boolean;
}

const SIGNING_FIELDS = ['OAUTH_METHOD', 'OAUTH_TIMESTAMP', 'OAUTH_NONCE', 'SIGN'];

const envelope = (code: string, message: string, body?: unknown) => ({
  text: JSON.stringify({ RSPCD: code, RSPMSG: message, BODY: body }),
});

/** The API server of the simulated city: checks every request, answers it from the city's parts. */
export class CityServer extends Scenes implements City {
  url = '';
  /** It is noon at first, when buses run. `change` sets what stands here. */
  scene: Readonly<CityScene> = {
    ...calmScene,
    minutesAhead: minutesToNoon(),
    // The city lies where its computer stands, wherever the phone may be.
    utcOffset: -new Date().getTimezoneOffset(),
  };
  /** How far clocks may be ahead: a phone's, which hears late of a change, and a browser's without the city's time. */
  private readonly clocks = new Set([0, this.scene.minutesAhead]);
  readonly residents = new Residents();
  readonly shop = new Shop();
  /** What stands on the city's web host, by address below it. */
  readonly documents = new Map<string, string>();
  private readonly agenda = new Agenda(() => this.now());
  private readonly answers = new Map<string, Answer['reply']>();
  private readonly requests: Asked[] = [];
  private readonly usedNonces = new Set<unknown>();
  private readonly codeReaders: Parameters<City['onCode']>[0][] = [];
  private readonly payListeners: Parameters<City['onPaid']>[0][] = [];

  constructor(private readonly report: (event: DeskEvent) => void = () => {}) {
    super();
    for (const { path, reply } of parts.flatMap((part) => part(this))) {
      this.answers.set(normalizeApiPath(path), reply);
    }
  }

  now(): Date {
    return new Date(Date.now() + this.scene.minutesAhead * 60_000);
  }

  later(days: number, act: () => void): void {
    this.agenda.add(days, act);
  }

  at(time: Date, act: () => void): void {
    this.agenda.addAt(time, act);
  }

  /** Changes how things stand; the phones hear of it. */
  change(change: Partial<CityScene>): void {
    this.scene = { ...this.scene, ...change };
    this.clocks.add(this.scene.minutesAhead);
    this.agenda.catchUp();
    this.report({ type: 'scene', scene: this.scene });
  }

  publish(name: string, markup: string): string {
    const path = `/city-documents/${name}`;
    this.documents.set(path, markup);
    return this.url + path;
  }

  sendSms(phone: string, text: string): void {
    this.report({ type: 'sms', phone, text });
  }

  push(messageId: string, content: string): void {
    this.report({ type: 'push', messageId, content });
  }

  onCode(read: (code: string) => string | undefined): void {
    this.codeReaders.push(read);
  }

  /** What a bus reader shows when it has read a code. */
  readCode(code: string): string {
    const answers = this.codeReaders.map((read) => read(code));
    const answer = answers.find((text) => text !== undefined) ?? '无效的二维码';
    this.report({ type: 'reader', code, answer });
    return answer;
  }

  onPaid(hear: (payText: string) => void): void {
    this.payListeners.push(hear);
  }

  /** The phone's user has paid what a pay text asks for. */
  async paid(payText: string): Promise<void> {
    if (this.scene.paymentsAfter) await wait(this.scene.paymentsAfter);
    for (const hear of this.payListeners) hear(payText);
  }

  /** The requests of one call so far, the oldest first. */
  asked<Parameters>(call: ApiCall<Parameters, unknown>): Asked<Parameters>[] {
    const path = normalizeApiPath(call.path);
    return this.requests.filter((request) => request.path === path) as Asked<Parameters>[];
  }

  async receive(request: CityRequest): Promise<Fault> {
    const start = Date.now();
    const parameters: Record<string, unknown> = {};
    const result = await this.reply(request, parameters).catch((error: unknown) => {
      if (error instanceof Breakdown) return error.fault;
      if (error instanceof Refusal) return envelope(error.code, error.message);
      console.error(`The city broke on ${request.path}:`, error);
      return envelope(ReplyCode.internalFault, 'internal fault');
    });
    if (this.scene.answersAfter) await wait(this.scene.answersAfter);
    const reply = result === 'nothing' ? undefined : 'text' in result ? result.text : `HTTP ${result.status}`;
    this.report({ type: 'call', path: request.path, parameters, reply, ms: Date.now() - start });
    return result;
  }

  private async reply(request: CityRequest, parameters: Record<string, unknown>): Promise<Fault> {
    const { path, query, headers } = request;
    const sessionId = String(headers['x-sessionid'] ?? '');
    Object.assign(parameters, this.check(request, sessionId));
    const asked = { path, parameters, sessionId, query, isDone: false };
    this.requests.push(asked);

    this.agenda.catchUp();
    const scene = this.take(path);
    if (scene.wait && scene.isLost) {
      // Nobody hears of a refusal either.
      scene.wait.then(() => this.work(asked, scene.reply)).catch(() => {});
      return 'nothing';
    }
    await scene.wait;
    const text = await this.work(asked, scene.reply);
    if (scene.isLost) return 'nothing';
    return { text: this.scene.longNames ? withLongNames(text) : text };
  }

  /** Does what was asked. Gives the answer's text. */
  private async work(asked: Asked, reply = this.answers.get(asked.path)): Promise<string> {
    const { path, parameters, sessionId, query } = asked;
    if (!reply) {
      console.error(`The city knows no call "${path}". Does its part stand in simulator/city/parts.ts?`);
      throw new Refusal('400404', `城市服务没有这个接口：${path}`);
    }
    const asker: Asker = { sessionId, user: this.residents.userOf(sessionId), query };
    const { text } = envelope(ReplyCode.success, 'succeed', await reply(parameters, asker));
    asked.isDone = true;
    return text;
  }

  /** Refuses what no real server would take; else returns the parameters of the call. */
  private check({ method, path, query, body }: CityRequest, sessionId: string): Record<string, unknown> {
    if (method !== 'POST') throw new Breakdown({ status: 405 });
    if (query.get('token') !== deployment.token) throw new Breakdown({ status: 401 });
    const fields = JSON.parse(body);
    const clocks = [...this.clocks].map((minutes) => Date.now() / 1000 + minutes * 60);
    const fault = signatureFault(fields, sessionId, this.usedNonces, clocks);
    if (fault) {
      console.error(`The city refuses "${path}": ${fault}.`);
      throw new Refusal(ReplyCode.badSignature, '请核对手机时间后重试');
    }
    for (const name of SIGNING_FIELDS) delete fields[name];
    return fields;
  }
}
