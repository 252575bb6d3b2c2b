import { customElement } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import { IconFont } from '../icons/IconFont';

/** The back arrow of a title bar, as the shell draws it. */
@customElement('kq-back-arrow')
export class KQBackArrow extends IconFont {
  override icon: IconNode = [['path', { d: 'm15 4-8 8 8 8' }]];
  override label = '返回';
}
