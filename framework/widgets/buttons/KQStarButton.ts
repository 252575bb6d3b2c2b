import { css } from 'lit';
import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { starIcon } from '../icons/icons';

/** The star of a bus line, lit when the line is a favourite. */
@customElement('kq-star-button')
export class KQStarButton extends IconFont {
  static override styles = [
    ...IconFont.styles,
    css`
      :host {
        color: var(--sign-off);
      }
      :host([on]) {
        color: var(--star);
      }
    `,
  ];

  override icon = starIcon;
  override label = '收藏';
  override on = false;
}
