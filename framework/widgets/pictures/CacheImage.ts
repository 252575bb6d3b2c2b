import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import { listen } from '../../runtime/eventBus';
import { PageNoticeEvent, PageRefreshEvent } from '../../runtime/events';
import '../icons/IconFont';
import { pictureIcon } from '../icons/icons';

/** Browsers themselves load what lies several screens below: too much for bad reception. */
const comingNear = new IntersectionObserver(
  (entries) => {
    for (const { isIntersecting, target } of entries) if (isIntersecting) (target as CacheImage).load();
  },
  { rootMargin: '50%' },
);

/** A picture from outside. It fills the size that the page gives it, also when there is nothing to show. */
@customElement('cache-image')
export class CacheImage extends LitElement {
  static override styles = css`
    :host {
      position: relative;
      display: inline-flex;
      flex: none;
      align-items: center;
      justify-content: center;
      overflow: hidden;
      vertical-align: middle;
      color: var(--text-off);
      background: var(--line);
    }
    :host([loaded]) {
      background: none;
    }
    img {
      position: absolute;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
    img:not([src]) {
      display: none;
    }
  `;

  /** Servers also send "null" for a picture that is not there. */
  @property() src = '';
  @property() alt = '';
  /** Shown when there is no picture, or when it cannot be loaded. */
  @property() substitute = '';
  /** Stands there when there is no picture at all. */
  @property({ attribute: false }) icon: IconNode = pictureIcon;

  /** Where the picture must be there before it comes into sight, as in a carousel. Others load when they are near it. */
  @property({ type: Boolean }) eager = false;

  /** What could not be loaded. It is tried again when the page is seen anew or pulled down. */
  @state() private failed: string[] = [];
  private stopListening: (() => void)[] = [];

  override connectedCallback(): void {
    super.connectedCallback();
    if (!this.eager) comingNear.observe(this);
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    comingNear.unobserve(this);
    this.tryAgain();
  }

  load(): void {
    comingNear.unobserve(this);
    this.eager = true;
  }

  private readonly tryAgain = (): void => {
    for (const stop of this.stopListening) stop();
    this.stopListening = [];
    if (this.failed.length) this.failed = [];
  };

  private fail(address: string): void {
    this.failed = [...this.failed, address];
    if (this.stopListening.length) return;
    this.stopListening = [listen(PageNoticeEvent, this.tryAgain), listen(PageRefreshEvent, this.tryAgain)];
  }

  private get address(): string | undefined {
    return [this.src, this.substitute].find(
      (address) => address && !address.startsWith('null') && !this.failed.includes(address),
    );
  }

  override willUpdate() {
    if (!this.address) this.removeAttribute('loaded');
  }

  override render() {
    const { address } = this;
    return html`
      ${address ? nothing : html`<icon-font part="icon" .icon=${this.icon}></icon-font>`}
      <img
        src=${(this.eager && address) || nothing}
        alt=${this.alt}
        @load=${() => this.toggleAttribute('loaded', true)}
        @error=${() => this.fail(address!)}
      />
    `;
  }
}
