import { customElement } from 'lit/decorators.js';
import { MyDialogOverlay } from './MyDialogOverlay';

/** Fades its content in and out in the middle of the screen. */
@customElement('fade-panel')
export class FadePanel extends MyDialogOverlay {
  override animation = 'fade' as const;
  override centerContent = true;
}
