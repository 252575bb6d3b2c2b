/** A button: what it says, the action it calls, and the action's sample values. */
type PluginTest = [label: string, action: string, ...values: unknown[]];

type Method = (
  success: (value: unknown) => void,
  failure: (reason: unknown) => void,
  ...values: unknown[]
) => void;

/**
 * Fills the element "tests" with the buttons of one service object. What the plugin answers goes to the element
 * "result"; `failureText` stands there for every failure.
 */
function pluginTests(heading: string, service: string, tests: PluginTest[], failureText?: string): void {
  const result = document.getElementById('result')!;
  const show = (value: unknown) => {
    result.textContent = String(value ?? '');
  };
  const fail = (reason: unknown) => show(failureText ?? reason);
  const title = Object.assign(document.createElement('h2'), { textContent: heading });
  const buttons = tests.map(([label, action, ...values]) => {
    const plugins = window as unknown as Record<string, Record<string, Method>>;
    const button = Object.assign(document.createElement('button'), { textContent: label });
    button.onclick = () => plugins[service]![action]!(show, fail, ...values);
    return button;
  });
  document.getElementById('tests')!.append(title, ...buttons);
}

Object.assign(window, { pluginTests });
