import { isRecord } from '../isRecord';
import { consoleWrite, harmless } from '../log';
import { deviceReady, waitForDevice } from './deviceReady';
import { isShown, whenUnanswered } from './patience';
import type { ShellServices } from './ShellServices';
import { forgetTaps, isSecondTap } from './secondTap';

type Values<Method> = Method extends (...values: infer Given) => unknown ? Given : never;
type Answer<Method> = Method extends (...values: never[]) => infer Result ? Result : never;
type NativeMethod = (
  success: (value: unknown) => void,
  failure: (reason: unknown) => void,
  ...values: unknown[]
) => void;

/** The reason of a question that the phone, or the user, has left without an answer. */
export const NO_ANSWER = 'no answer';

/** The phone did not do what it was asked. */
export class ShellFailure extends Error {
  constructor(
    /** What the phone said, such as "usercancel". */
    readonly reason: unknown,
    /** False when the shell was not ready in time and the call was never made. */
    readonly asked = true,
  ) {
    super(String(reason));
  }
}

/** Asks the plugin, and ends when the phone has answered, failed or lost its chance. */
async function askPlugin(service: string, action: string, values: readonly unknown[]): Promise<unknown> {
  let endWatch = () => {};
  const answer = new Promise((resolve, reject) => {
    const fail = (reason: unknown) => reject(new ShellFailure(reason));
    endWatch = whenUnanswered(action, values, () => fail(NO_ANSWER));
    try {
      const plugin = (window as unknown as Record<string, Record<string, NativeMethod>>)[service]!;
      plugin[action]!(resolve, fail, ...values);
    } catch (error) {
      fail(error);
    }
  });
  return answer.finally(endWatch);
}

/** Has something shown, once: the second of two quick taps has no answer of its own. */
async function showOnce(service: string, action: string, values: readonly unknown[]): Promise<unknown> {
  if (isSecondTap(`${action} ${values}`)) throw new ShellFailure(NO_ANSWER, false);
  return askPlugin(service, action, values).catch((failure) => {
    forgetTaps();
    throw failure;
  });
}

/**
 * Asks the phone once its shell is ready, and gives up when that takes too long. Rejects with a ShellFailure, also when
 * the phone does not answer.
 */
export async function askShell<
  Service extends keyof ShellServices,
  Action extends keyof ShellServices[Service] & string,
>(
  service: Service,
  action: Action,
  ...values: Values<ShellServices[Service][Action]>
): Promise<Answer<ShellServices[Service][Action]>> {
  if (!(await waitForDevice())) throw new ShellFailure('not ready', false);
  const ask = isShown(action) ? showOnce : askPlugin;
  return ask(service, action, values) as Promise<Answer<ShellServices[Service][Action]>>;
}

/** As askShell, however late the shell is ready: for what a page cannot go on without. */
export const askShellWhenReady: typeof askShell = async (...question) => {
  await deviceReady;
  return askShell(...question);
};

/** Tells the phone something and does not care what becomes of it. */
export function tellShell<
  Service extends keyof ShellServices,
  Action extends keyof ShellServices[Service] & string,
>(service: Service, action: Action, ...values: Values<ShellServices[Service][Action]>): void {
  askShell(service, action, ...values).catch(() => {});
}

/** Tells the phone what it has to know as long as the page lives, however late its shell is ready. */
export function registerWithShell<
  Service extends keyof ShellServices,
  Action extends keyof ShellServices[Service] & string,
>(service: Service, action: Action, ...values: Values<ShellServices[Service][Action]>): void {
  deviceReady.then(() => tellShell(service, action, ...values));
}

/** Notes that a plugin answered something that cannot be read. */
export const logPluginError = (plugin: string, reason: string, message: unknown): void =>
  consoleWrite(
    `PluginJsonParseError: Plugin=>${plugin},Reason=>${reason},Msg=>${harmless(message, 'RSPMSG')}`,
    true,
  );

/** Notes that the phone refused a call. A call that was never made is no news. */
export function logRefusal(plugin: string, reason: string, failure: unknown): void {
  if (failure instanceof ShellFailure && failure.asked) logPluginError(plugin, reason, failure.reason);
}

/** The JSON text that a plugin answered, read; undefined and a line in the log when it cannot be. */
export function readPluginJson<Value>(
  plugin: string,
  text: unknown,
  fits: (value: unknown) => value is Value,
): Value | undefined {
  if (text === '' || text === undefined || text === null) {
    logPluginError(plugin, 'Json String Can Not Be Null', '');
    return undefined;
  }
  try {
    const value: unknown = JSON.parse(String(text));
    if (fits(value)) return value;
  } catch {
    // Said below.
  }
  logPluginError(plugin, 'JsonParse Error', text);
  return undefined;
}

/** Reads the record that a plugin was asked for: gives its texts by their keys, undefined when there is none. */
export async function readPluginRecord(
  plugin: string,
  asked: Promise<unknown>,
): Promise<((key: string) => string) | undefined> {
  const answer = await asked.catch(() => undefined);
  if (answer === undefined) return undefined;
  const record = readPluginJson(plugin, answer, isRecord);
  return record && ((key) => String(record[key] ?? ''));
}
