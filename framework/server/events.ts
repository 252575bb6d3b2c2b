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
