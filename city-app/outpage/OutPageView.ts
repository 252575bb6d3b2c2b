import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/lists/NoData';

/** Some hosts of articles leave pictures to a script that waits for scrolling, and end with a bar of their own. */
function tidy({ target }: Event): void {
  // A document of another origin stays closed.
  const article = (target as HTMLIFrameElement).contentDocument;
  for (const picture of article?.querySelectorAll<HTMLImageElement>('img[data-src]:not([data-src=""])') ??
    []) {
    picture.src = picture.dataset.src!;
    delete picture.dataset.src;
  }
  article
    ?.querySelector<HTMLElement>('[class="row tn-board-foot"]')
    ?.style.setProperty('visibility', 'hidden');
}

/** A page of the web, from the title bar down to the bottom of the screen. It scrolls by itself. */
@customElement('out-page-view')
export class OutPageView extends LitElement {
  static override styles = css`
    iframe {
      position: fixed;
      inset: 0;
      width: 100%;
      height: 100%;
      border: none;
      background: #fff;
    }
  `;

  /** Its address; empty when there is none that can be shown. */
  @property() url = '';
  @property() heading = '';

  override render() {
    if (!this.url) return html`<no-data kind="content" text="页面打不开了"></no-data>`;
    return html`<iframe src=${this.url} title=${this.heading || this.url} @load=${tidy}></iframe>`;
  }
}
