import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { deleteIcon } from '../icons/icons';

/** Deletes something. */
@customElement('kq-del-button')
export class KQDelButton extends IconFont {
  override icon = deleteIcon;
  override label = '删除';
}
