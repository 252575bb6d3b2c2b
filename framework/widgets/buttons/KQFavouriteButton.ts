import { css } from 'lit';
import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { heartIcon } from '../icons/icons';

/** The heart of goods, filled when they are a favourite. */
@customElement('kq-favourite-button')
export class KQFavouriteButton extends IconFont {
  static override styles = [
    ...IconFont.styles,
    css`
      :host([on]) {
        color: var(--red);
      }
    `,
  ];

  override icon = heartIcon;
  override label = '收藏';
  override on = false;
}
