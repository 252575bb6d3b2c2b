import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { textGlobal } from '../../framework/runtime/globals';
import '../../framework/widgets/lists/ListRow';
import { citySkin } from '../../framework/widgets/styles/citySkin';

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
    const website = textGlobal('app_website');
    const telephone = textGlobal('SERVICE_TEL');
    return html`
      <header>
        <img src="../images/my/logo.png" alt=${textGlobal('cityappname')} />
        <p class="version third">${this.version}</p>
      </header>
      <p class="card inside">${textGlobal('app_introduction')}</p>
      <div class="card">
        <list-row label="官方网站"><a href=${website}>${website.replace(/^https?:\/\//, '')}</a></list-row>
        <list-row label="客服电话"><a href="tel:${telephone}">${telephone}</a></list-row>
      </div>
      <footer class="third">
        <p>${textGlobal('app_operator')}</p>
        <p>技术支持：${textGlobal('app_supporter')}</p>
      </footer>
    `;
  }
}
