import { type DocumentWindow, eachDocument } from './eachDocument';

export interface WebViewOwner {
  userAgent: string;
  /** A document has begun; none of its scripts has run. */
  documentBegan(view: DocumentWindow): void;
  /** The document goes to an address that is not on the web. */
  addressAsked(address: string): void;
  /** The way back has grown or shrunk. */
  wayChanged(): void;
}

/** Shows documents in a frame, sees where they want to go, and knows the way back. */
export class WebView {
  readonly frame = document.createElement('iframe');
  /** The documents that led to this one. */
  private readonly way: string[] = [];
  private isLost = false;

  constructor(
    private address: string,
    private readonly owner: WebViewOwner,
  ) {
    this.frame.src = address;
    this.frame.addEventListener('load', () => this.checkArrival());
  }

  /** Starts to watch the frame, which has to be in the document. */
  begin(): void {
    eachDocument(this.frame, (view) => {
      Object.defineProperty(view.navigator, 'userAgent', { get: () => this.owner.userAgent });
      view.navigation.addEventListener('navigate', (event) => this.navigate(event, view));
      this.owner.documentBegan(view);
    });
  }

  get canGoBack(): boolean {
    return this.way.length > 0;
  }

  /** The window of the shown document; undefined for a document of another origin. */
  get view(): DocumentWindow | undefined {
    return this.frame.contentDocument ? (this.frame.contentWindow as DocumentWindow) : undefined;
  }

  goBack(): void {
    this.address = this.way.pop()!;
    this.owner.wayChanged();
    this.replace(this.address);
  }

  reload(): void {
    if (this.view && !this.isLost) this.view.location.reload();
    else this.replace(this.address);
  }

  private replace(address: string): void {
    this.isLost = false;
    this.frame.contentWindow!.location.replace(address);
  }

  private navigate(event: NavigateEvent, view: DocumentWindow): void {
    const { url, sameDocument } = event.destination;
    if (!/^(https?|blob|about):/.test(url)) {
      event.preventDefault();
      // Later: what follows may take the frame away, and the page's script has not ended.
      setTimeout(() => this.owner.addressAsked(url));
      return;
    }
    if (sameDocument || event.navigationType === 'reload') return;
    if (event.navigationType === 'push') this.way.push(view.location.href);
    if (event.navigationType === 'traverse') this.way.pop();
    this.address = url;
    this.owner.wayChanged();
  }

  /** A document that stays closed is one of another origin, or the browser's own about a network that is gone. */
  private async checkArrival(): Promise<void> {
    if (this.view) return;
    try {
      await fetch(this.address, { method: 'HEAD', mode: 'no-cors' });
    } catch {
      this.replace('/network_problem.html');
      this.isLost = true;
    }
  }
}
