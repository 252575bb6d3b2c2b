/*
 * Connects a page to the phone in the top window: loads the plugin scripts, puts services on the
 * page's window as globals, and then announces deviceready. What a service asks goes through call,
 * which turns the phone's promise into success and failure callbacks.
 */
import type { BridgeCall } from '../../../www/plugins/definePlugin';

/** The page global of each plugin's service object. */
const globals: Record<string, string> = {
  'orbalt-plugin-ui/ui': 'x_ui',
  'orbalt-plugin-toolbar/toolbar': 'x_toolbar',
  'orbalt-plugin-system/system': 'x_system',
  'orbalt-plugin-location/location': 'x_location',
  'orbalt-plugin-barcodescanner/barcodescanner': 'x_scanner',
  'orbalt-plugin-thirdparty/thirdparty': 'x_thirdparty',
  'orbalt-plugin-customerservice/customerservice': 'x_customerservice',
};

const { phone } = window.top!;
/**
 * Read while this script runs, as currentScript is null in later callbacks.
 */
const webRoot = (document.currentScript as HTMLScriptElement).src;

const call: BridgeCall = (success, failure, service, action, values) => {
  phone!.call(window, service, action, values).then(
    (value) => success?.(value),
    (reason) => failure?.(reason),
  );
};

const loadPlugin = (script: string) =>
  new Promise((resolve) => {
    const element = document.createElement('script');
    element.src = new URL(`plugins/${script}.js`, webRoot).href;
    element.onload = resolve;
    // A plugin that fails to load must not hold up deviceready.
    element.onerror = resolve;
    document.head.append(element);
  });

async function connect(): Promise<void> {
  window.shellPlugin = (module, make) => {
    // The slash ends the module's name: 'orbalt-plugin-ui' finds 'orbalt-plugin-ui/ui' and so
    // x_ui.
    const [, name] = Object.entries(globals).find(([script]) => script.startsWith(`${module}/`))!;
    Object.assign(window, { [name]: make(call) });
  };
  Object.assign(window, {
    x_toast: {
      showShortBottom: (text: string, success: () => void, failure: () => void) =>
        call(success, failure, 'Toast', 'showShortBottom', [text]),
    },
  });
  await Promise.all(Object.keys(globals).map(loadPlugin));
  // Never settles when readyAfter is 'never', and then deviceready does not come.
  await phone!.ready();
  document.dispatchEvent(new Event('deviceready'));
}

// A page that is opened without the phone has a shell that never becomes ready.
if (phone) connect();
