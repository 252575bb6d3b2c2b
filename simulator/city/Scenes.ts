import type { ApiCall } from '../../contract/ApiCall';
import { normalizeApiPath } from '../../framework/server/normalizeApiPath';
import { gate } from '../gate';
import { type Answer, Breakdown, type Fault, Refusal } from './answer';

/** One call, or every call. */
type Which = ApiCall<unknown, unknown> | '*';

interface SceneOptions {
  /** Only for the next call. */
  once?: boolean;
}

interface Scene extends SceneOptions {
  path: string;
  reply?: Answer['reply'];
  /** The answer goes out when this is fulfilled. */
  wait?: Promise<void>;
  /** The connection dies when the city has done its work. */
  isLost?: true;
}

/** What a story makes the city do in place of its own answers. What was set last counts. */
export class Scenes {
  private scenes: Scene[] = [];

  /** Answers with this body. */
  answer<Parameters, Body>(
    call: ApiCall<Parameters, Body>,
    body: Body | ((parameters: Parameters) => Body),
    options?: SceneOptions,
  ): void {
    const reply = body instanceof Function ? (body as Answer['reply']) : () => body;
    this.set(call, { ...options, reply });
  }

  /** Answers with a business failure. */
  refuse(call: Which, code: string, message: string, options?: SceneOptions): void {
    this.set(call, { ...options, reply: throwing(new Refusal(code, message)) });
  }

  /** Answers with something else than an envelope. */
  fail(call: Which, fault: Fault, options?: SceneOptions): void {
    this.set(call, { ...options, reply: throwing(new Breakdown(fault)) });
  }

  /** Keeps answers back until the story calls the function that it gets. */
  hold(call: Which, options?: SceneOptions): () => void {
    const { opened, open } = gate();
    this.set(call, { ...options, wait: opened });
    return open;
  }

  /**
   * Does what is asked, but the connection dies before the answer is out. A refusal still arrives. It dies at once when
   * the call is also held: the city goes on when the story lets it.
   */
  lose(call: Which, options?: SceneOptions): void {
    this.set(call, { ...options, isLost: true });
  }

  /** Lets the city give its own answers again. */
  forgetScenes(): void {
    this.scenes = [];
  }

  /** What was set for a call on a path; what was set only for the next call is used up. */
  take(path: string): Pick<Scene, 'reply' | 'wait' | 'isLost'> {
    const reply = this.first(path, 'reply');
    const wait = this.first(path, 'wait');
    const lost = this.first(path, 'isLost');
    const taken = [reply, wait, lost];
    this.scenes = this.scenes.filter((scene) => !(scene.once && taken.includes(scene)));
    return { reply: reply?.reply, wait: wait?.wait, isLost: lost?.isLost };
  }

  private first(path: string, what: 'reply' | 'wait' | 'isLost'): Scene | undefined {
    return this.scenes.find((scene) => scene[what] !== undefined && ['*', path].includes(scene.path));
  }

  private set(call: Which, scene: Omit<Scene, 'path'>): void {
    this.scenes.unshift({ ...scene, path: call === '*' ? '*' : normalizeApiPath(call.path) });
  }
}

const throwing = (error: Error) => () => {
  throw error;
};
