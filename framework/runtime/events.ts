/** Shows a short text at the bottom of the screen. */
export class ToastEvent {
  constructor(
    readonly text: string,
    /** Runs when the phone reports the toast, shown or failed; never when the phone was not ready in time. */
    readonly onToastDone?: () => void,
  ) {}
}

/** The phone's shell can be called from now on. */
export class DeviceReadyEvent {}

/** Opens what a text leads to: a module token or an outside address. goToPlace opens the app's own pages. */
export class ModuleLoadEvent {
  constructor(readonly target: string) {}
}

/** Closes the page and hands pairs such as "addrid=12" to the page below: its driver's onBackParams gets them. */
export class ModuleBackEvent {
  constructor(
    readonly backText = '',
    /** The shell's own flag "_in", which goes along with a text. */
    readonly inFlag = false,
  ) {}
}

/** Another page covers this one, or the app is no longer in front. What repeats itself rests. */
export class PagePauseEvent {}

/** The user has pulled the page down: what has failed is tried again. */
export class PageRefreshEvent {}

type PageNoticeEnum = 'ONBACK' | 'ONRESUME';

/** The page came back from a page above, or is shown again. Session and user are reloaded by then. */
export class PageNoticeEvent {
  constructor(readonly notice: PageNoticeEnum) {}
}

/** The user has to log in. */
export class LoginEvent {
  constructor(
    /** Set when the server refused a call, not when the user asked for something: the id that it refused. */
    readonly refusedSession?: string,
  ) {}
}

/** No server call is pending any more. */
export class PageAjaxLoadCompleteEvent {}

/** Counts something that the user did. */
export class RecordEvent {
  constructor(
    readonly eventId: string,
    readonly information: Record<string, string | null> = {},
  ) {}
}

/** The customer-service chat has to learn who the user is now. */
export class RefreshCustomerUserInfoEvent {}

/** Ends the refresh that the user has pulled the page down for. */
export class PullPanelRefreshEvent {}

/** Shows an outer web page in the app's own host. */
export class PushOutPageEvent {
  constructor(
    readonly url: string,
    readonly title = '',
    readonly imgurl = '',
    readonly desc = '',
  ) {}
}
