import { isDevMode } from '../runtime/development';
import { listen } from '../runtime/eventBus';
import {
  LoginEvent,
  ModuleBackEvent,
  ModuleLoadEvent,
  PushOutPageEvent,
  RecordEvent,
  RefreshCustomerUserInfoEvent,
  ToastEvent,
} from '../runtime/events';
import { tellShell } from '../runtime/phone/shell';
import type { PlaceFamily } from '../runtime/places/places';
import { hasUsersTexts } from '../runtime/store/pageText';
import { loadSessionAndUser, userBean } from '../runtime/store/session';
import { leavePage } from '../runtime/visit';
import { silenceSuperseded } from '../server/failures';
import { setAfterCall } from '../server/send';
import { isDone, showDone } from './closeWhenDone';
import { addDevTestPanel, prepareDevelopment } from './developmentPage';
import { onLoginRequired } from './loginRequired';
import { setPlaceFamily } from './moduleLoader';
import { pushOutPage } from './outPage';
import type { PageHost } from './PageHost';
import { showView, viewDrawn } from './pageDocument';
import { type BizDriver, followLife } from './pageLife';
import { shellHost } from './shellHost';
import { waitForUser } from './waitForUser';

export type { BizDriver };

export interface PageOptions {
  view?: HTMLElement;
  driver?: BizDriver;
  /** The pages that this one opens by place, or by module token with their title-bar flags. */
  places?: PlaceFamily;
  /** Colour behind the view. */
  background?: string;
  /** Runs after every successful call: checkPointTask on pages whose calls complete point tasks. */
  afterCall?: (path: string) => void;
  /** What shows the page, if not the app's shell. */
  host?: PageHost;
}

const refreshCustomerUserInfo = () =>
  tellShell(
    'x_customerservice',
    'setUserInfo',
    userBean.USER_ID,
    userBean.NICK_NAME,
    userBean.PHONE,
    userBean.ICON,
  );

/** Page code says what happened; this does what follows. */
function registerHandlers(host: PageHost): void {
  silenceSuperseded();
  listen(ToastEvent, ({ text, onToastDone }) => {
    if (text) host.Toast(text).then(onToastDone);
  });
  listen(LoginEvent, (event) => onLoginRequired(event, host.login));
  listen(ModuleLoadEvent, ({ target }) => host.open(target));
  listen(ModuleBackEvent, ({ backText, inFlag }) => leavePage(() => host.Back(backText, inFlag)));
  listen(RecordEvent, ({ eventId, information }) => host.doRecordEvent(eventId, information));
  listen(RefreshCustomerUserInfoEvent, refreshCustomerUserInfo);
  listen(PushOutPageEvent, pushOutPage);
}

/**
 * Starts a page: session and user first, then its view. When that is drawn, everything follows that the eye does not
 * need. What the shell calls is there at once.
 */
export async function startPage(options: PageOptions): Promise<void> {
  const { view, driver = {}, host = shellHost } = options;
  if (isDevMode) prepareDevelopment();
  loadSessionAndUser();
  if (isDone()) {
    registerHandlers(host);
    showDone();
    return host.connect();
  }
  // The phone has loaded it anew under the login page. What it was opened for can be read when its user is back.
  if (!userBean.USER_ID && hasUsersTexts()) return waitForUser(host);
  registerHandlers(host);
  if (options.places) setPlaceFamily(options.places);
  if (options.afterCall) setAfterCall(options.afterCall);
  followLife(driver);
  showView(view, options.background);

  // Later its answer would stand behind the shell's scripts, and the driver's first question with it.
  const prepared = host.prepare?.();
  await viewDrawn();
  host.connect();
  await prepared;
  driver.onPageStart?.();
  if (isDevMode) addDevTestPanel();
}
