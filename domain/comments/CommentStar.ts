import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/icons/IconFont';
import { starIcon } from '../../framework/widgets/icons/icons';

const STARS = [1, 2, 3, 4, 5];

/** How much a buyer likes the goods, in stars. A tap on a star changes it. */
@customElement('comment-star')
export class CommentStar extends LitElement {
  static override styles = css`
    :host {
      display: inline-flex;
    }
    icon-font {
      color: var(--sign-off);
    }
    icon-font[on] {
      color: var(--star);
    }
  `;

  @property({ type: Number }) starLevel = 0;

  override render() {
    return STARS.map(
      (star) => html`<icon-font
        label="${star}星"
        .icon=${starIcon}
        ?on=${star <= this.starLevel}
        @click=${() => {
          this.starLevel = star;
        }}
      ></icon-font>`,
    );
  }
}
