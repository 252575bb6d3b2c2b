/** The user has to log in. */
export class LoginEvent {
  constructor(
    /** Set when the server refused a call, not when the user asked for something: the id that it refused. */
    readonly refusedSession?: string,
  ) {}
}

/** No server call is pending any more. */
export class PageAjaxLoadCompleteEvent {}

type PageNoticeEnum = 'ONBACK' | 'ONRESUME';

/** The page came back from a page above, or is shown again. Session and user are reloaded by then. */
export class PageNoticeEvent {
  constructor(readonly notice: PageNoticeEnum) {}
}

/** Counts something that the user did. */
export class RecordEvent {
  constructor(
    readonly eventId: string,
    readonly information: Record<string, string> = {},
  ) {}
}

/** The customer-service chat has to learn who the user is now. */
export class RefreshCustomerUserInfoEvent {}

/** Ends the shell's pull-down refresh of the page's list. */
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
