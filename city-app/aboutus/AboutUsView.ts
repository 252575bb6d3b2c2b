import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { textGlobal } from '../../framework/runtime/globals';
import '../../framework/widgets/lists/ListRow';
import { citySkin } from '../../framework/widgets/styles/citySkin';

/** A way to reach the operator, where there is one. */
const linkRow = (label: string, address: string, words: string) =>
  words ? html`<list-row label=${label}><a href=${address}>${words}</a></list-row>` : nothing;

/** What the app is, who runs it and how to reach them. */
@customElement('about-us-view')
export class AboutUsView extends LitElement {
  static override styles = [
    citySkin,
    css`
      header,
      footer {
        padding: calc(60 * var(--px)) calc(30 * var(--px)) calc(30 * var(--px));
        text-align: center;
      }
      img {
        width: calc(160 * var(--px));
        height: calc(160 * var(--px));
      }
      .introduction {
        white-space: pre-line;
      }
      .version {
        min-height: 1.4em;
        margin-top: calc(20 * var(--px));
      }
      a {
        display: block;
        padding: calc(30 * var(--px)) 0;
        overflow: hidden;
        text-overflow: ellipsis;
        text-decoration: none;
        color: var(--dark-blue);
      }
    `,
  ];

  /** Empty until the phone has told it. */
  @property() version = '';

  override render() {
    const introduction = textGlobal('app_introduction');
    const website = textGlobal('app_website');
    const telephone = textGlobal('SERVICE_TEL');
    const supporter = textGlobal('app_supporter');
    return html`
      <header>
        <img src="../images/my/logo.png" alt=${textGlobal('cityappname')} />
        <p class="version third">${this.version}</p>
      </header>
      ${introduction && html`<p class="card inside introduction">${introduction}</p>`}
      <div class="card">
        ${linkRow('官方网站', website, website.replace(/^https?:\/\//, ''))}
        ${linkRow('客服电话', `tel:${telephone}`, telephone)}
      </div>
      <footer class="third">
        <p>${textGlobal('app_operator')}</p>
        ${supporter && html`<p>技术支持：${supporter}</p>`}
      </footer>
    `;
  }
}
