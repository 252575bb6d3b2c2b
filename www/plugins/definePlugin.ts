type Answer = (value?: unknown) => void;

/** The shell's one way in: where the answer goes, the native service, its action and the action's own values. */
export type BridgeCall = (
  success: Answer,
  failure: Answer,
  service: string,
  action: string,
  values: unknown[],
) => void;

type ServiceCall = (success: Answer, failure: Answer, action: string, values: unknown[]) => void;
type Method = (success: Answer, failure: Answer, ...values: never[]) => void;

declare global {
  interface Window {
    /** Set by the shell's bridge script, which loads the plugin scripts and binds what they make to page globals. */
    shellPlugin(module: string, make: (call: BridgeCall) => object): void;
  }
}

/**
 * Gives the shell a service object. Each action becomes a method of the same name that hands on the values named
 * in the table, and no others; `more` adds the methods that are not like that.
 */
export function definePlugin(
  module: string,
  service: string,
  actions: Record<string, string[]>,
  more: (call: ServiceCall) => Record<string, Method> = () => ({}),
): void {
  window.shellPlugin(module, (bridgeCall) => {
    const call: ServiceCall = (success, failure, action, values) =>
      bridgeCall(success, failure, service, action, values);
    const method =
      (action: string, names: string[]) =>
      (success: Answer, failure: Answer, ...values: unknown[]) =>
        call(
          success,
          failure,
          action,
          names.map((_, index) => values[index]),
        );
    const methods = Object.entries(actions).map(([action, names]) => [action, method(action, names)]);
    return { ...Object.fromEntries(methods), ...more(call) };
  });
}
