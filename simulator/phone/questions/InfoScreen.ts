/*
 * A titled screen of static information, filled wholly from one object given at construction.
 * Optional parts that are missing or empty are left out, and the facts become a list of name and
 * value pairs. Nothing here changes after the first render. Going back calls the cancel inherited
 * from FullScreen, which resolves the answer, so a caller that awaits it sees a normal close and
 * no rejection.
 */
import { css, html, nothing } from 'lit';
import { customElement } from 'lit/decorators.js';
import '../StatusBar';
import '../TitleBar';
import { FullScreen } from './FullScreen';

export interface Info {
  title: string;
  heading?: string;
  text?: string;
  picture?: string;
  /** What the page said when it asked for the screen. */
  facts?: Record<string, unknown>;
}

/** A screen of the phone or of another app, told in a few words. */
@customElement('info-screen')
export class InfoScreen extends FullScreen {
  static override styles = [
    FullScreen.styles,
    css`
      article {
        padding: 20px 18px;
        overflow-y: auto;
      }
      h2 {
        font-size: 22px;
        line-height: 1.4;
        text-align: left;
      }
      p {
        margin-top: 12px;
        color: #666;
        white-space: pre-line;
      }
      img {
        display: block;
        width: 100%;
        margin-top: 16px;
        border-radius: 10px;
      }
      dl {
        display: grid;
        grid-template-columns: auto 1fr;
        gap: 10px 20px;
        margin: 16px 0;
        font-size: 15px;
      }
      dt {
        color: #999;
      }
      dd {
        margin: 0;
        overflow-wrap: anywhere;
      }
    `,
  ];

  /**
   * Reads a parameter property, so TypeScript must assign those before field initialisers run;
   * under native class-field order info would still be undefined here.
   */
  protected readonly label = this.info.title;

  constructor(private readonly info: Info) {
    super();
  }

  protected override content() {
    // The default keeps Object.entries from throwing when there are no facts; the list is then
    // empty.
    const { title, heading, text, picture, facts = {} } = this.info;
    return html`
      <status-bar></status-bar>
      <title-bar .heading=${title} @back=${this.cancel}></title-bar>
      <article>
        ${heading ? html`<h2>${heading}</h2>` : nothing}
        ${picture ? html`<img src=${picture} alt="" />` : nothing}
        ${text ? html`<p>${text}</p>` : nothing}
        <dl>${Object.entries(facts).map(([name, value]) => html`<dt>${name}</dt><dd>${value}</dd>`)}</dl>
      </article>
    `;
  }
}
