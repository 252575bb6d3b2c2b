/** What every page needs of whatever shows it: the app's shell, an older one, or a browser. */
export interface PageHost {
  /** Loads what the driver needs at its start. It waits for nothing that a phone may never do. */
  prepare?(): Promise<void>;
  /** Connects the page, when its view is drawn. */
  connect(): void;
  /** Shows a short text; ends when the host reports it, which some never do. */
  Toast(text: string): Promise<void>;
  /** Opens what a module token or an outside address leads to. */
  open(target: string): void;
  /** Closes the page and hands the text to the page below. */
  Back(backText: string, inFlag: boolean): void;
  /** Lets the user log in. `toRoot` when the page behind it is useless without a login: the way back leads home. */
  login(toRoot: boolean): void;
  doRecordEvent(eventId: string, information: Record<string, string | null>): void;
}
