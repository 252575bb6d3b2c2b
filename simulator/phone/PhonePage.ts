import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import type { CityScene } from '../CityScene';
import type { DocumentWindow } from './eachDocument';
import { followClock } from './followClock';
import { type PageFlags, pageFlags } from './pageFlags';
import { RefreshView } from './RefreshView';
import { type Scene, userAgent } from './Scene';
import './StatusBar';
import './TitleBar';
import type { MenuItem } from './TitleBar';
import { topColour } from './topColour';
import { WebView, type WebViewOwner } from './WebView';

declare global {
  interface HTMLElementTagNameMap {
    'phone-page': PhonePage;
  }
}

/** What a page needs of the phone that shows it. */
export interface PageHost {
  /** How things stand with the phone. */
  readonly scene: Scene;
  /** How things stand with the city. */
  readonly city: Readonly<CityScene>;
  /** The page goes to an address that means something to the phone, such as "kqapp://goback". */
  follow(page: PhonePage, address: string): void;
  goBack(): void;
}

/** A home page lies at the bottom and keeps its tab; a modal page comes from below. */
type PageKind = 'page' | 'modal' | 'home';

/** A page on the phone's stack: a document in a web view, with the title bar and the refresh that it asks for. */
@customElement('phone-page')
export class PhonePage extends LitElement implements WebViewOwner {
  static override styles = css`
    :host {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      color: #333;
      background: #fff;
      box-shadow: 0 0 20px rgb(0 0 0 / 12%);
      will-change: transform;
    }
    :host([covered]) {
      visibility: hidden;
    }
    title-bar {
      flex: none;
      box-shadow: 0 0.5px 0 #e5e8ea;
      z-index: 1;
    }
  `;

  /** Undefined: the document's title. */
  @property({ attribute: false }) heading?: string;
  @property({ attribute: false }) titleBarVisible: boolean;
  /** Stands in the place of the back button. */
  @property({ attribute: false }) leftItem?: MenuItem;
  @property({ attribute: false }) rightItems: MenuItem[] = [];

  @state() private documentTitle = '';
  @state() private documentColour = '';

  readonly refresh = new RefreshView();
  /** The page's functions that hear of push messages, by message id. */
  readonly pushCallbacks = new Map<string, string>();
  private readonly flags: PageFlags;
  private readonly web: WebView;

  constructor(
    readonly address: string,
    private readonly host: PageHost,
    readonly kind: PageKind = 'page',
  ) {
    super();
    this.flags = pageFlags(new URL(address), kind === 'modal');
    this.heading = this.flags.title || undefined;
    this.titleBarVisible = this.flags.titleBar;
    if (this.flags.menuIcon) this.rightItems = [{ menuid: 1, menuicon: this.flags.menuIcon }];
    this.web = new WebView(address, this);
    this.refresh.enabled = this.flags.refresh;
    this.refresh.append(this.web.frame);
  }

  get userAgent(): string {
    return userAgent(this.host.scene.agent);
  }

  get document(): Document | undefined {
    return this.web.view?.document;
  }

  shows(view: Window): boolean {
    return this.web.frame.contentWindow === view;
  }

  /** Fires an event on the page's document. */
  fire(type: 'pause' | 'resume' | 'visibilitychange'): void {
    const { view } = this.web;
    view?.document.dispatchEvent(new view.Event(type));
  }

  /** The page shows again. The one above it may have handed something back. */
  seeAgain(backText?: string): void {
    this.fire('visibilitychange');
    const handBack = () => backText && this.callGlobal('onBack', backText);
    if (this.host.scene.resumesFirst) setTimeout(handBack, 100);
    else handBack();
    this.fire('resume');
  }

  /** Calls a function that the page has set for the phone. */
  callGlobal(name: string, ...values: unknown[]): boolean {
    const callback = this.web.view?.[name];
    if (typeof callback === 'function') callback(...values);
    return typeof callback === 'function';
  }

  reload(): void {
    this.web.reload();
  }

  documentBegan(view: DocumentWindow): void {
    followClock(view, Date.now);
    Object.defineProperty(view.document, 'visibilityState', {
      get: () => (this.inert && !this.host.scene.coveredIsVisible ? 'hidden' : 'visible'),
    });
    const { agent, stored, answersWithin } = this.host.scene;
    if (agent === 'iphone') Reflect.deleteProperty(view.Document.prototype, 'adoptedStyleSheets');
    view.utcOffset = this.host.city.utcOffset;
    if (answersWithin) view.API_DELAY_TIME = answersWithin;
    if (stored !== undefined) view.Storage.prototype.getItem = () => stored;
    this.refresh.watch(view, () => this.callGlobal('onRefresh'));
    // What follows a document that stayed closed is found only when it has loaded.
    if (view.document.readyState === 'complete') this.readDocument(view);
    else view.addEventListener('DOMContentLoaded', () => this.readDocument(view));
  }

  /** Takes the title, now and whenever it changes, and the colour that goes on above the document. */
  private readDocument(view: DocumentWindow): void {
    const { head } = view.document;
    const readTitle = () => {
      this.documentTitle = view.document.title;
    };
    readTitle();
    new view.MutationObserver(readTitle).observe(head, {
      subtree: true,
      childList: true,
      characterData: true,
    });
    this.documentColour = topColour(view.document);
  }

  addressAsked(address: string): void {
    this.host.follow(this, address);
  }

  wayChanged(): void {
    this.requestUpdate();
  }

  override firstUpdated(): void {
    this.web.begin();
  }

  override render() {
    // A document that the page went to by itself knows nothing of this phone: the way back is the phone's.
    const isElsewhere = this.web.canGoBack;
    const hasTitleBar = this.titleBarVisible || isElsewhere;
    this.style.background = this.flags.barColour || (hasTitleBar ? '' : this.documentColour);
    this.style.color = this.flags.titleColour;
    return html`
      <status-bar></status-bar>
      ${hasTitleBar ? this.titleBar() : nothing}
      ${this.refresh}
      <slot></slot>
    `;
  }

  private titleBar() {
    const { flags, web } = this;
    const canGoBack = web.canGoBack || (flags.backButton && this.kind !== 'home');
    return html`
      <title-bar
        .heading=${(web.canGoBack ? undefined : this.heading) ?? this.documentTitle}
        .canGoBack=${canGoBack}
        .left=${web.canGoBack ? undefined : this.leftItem}
        .right=${web.canGoBack ? [] : this.rightItems}
        .backColour=${flags.backColour}
        .menuColour=${flags.menuColour}
        @back=${this.goBack}
        @menu=${this.selectItem}
      ></title-bar>
    `;
  }

  private selectItem({ detail }: CustomEvent<MenuItem>): void {
    this.callGlobal(detail.jsCallback ?? 'onMenuSelect', detail.menuid);
  }

  private goBack(): void {
    if (this.web.canGoBack) this.web.goBack();
    else this.host.goBack();
  }
}
