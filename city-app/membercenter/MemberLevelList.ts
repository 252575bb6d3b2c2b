import { css } from 'lit';
import { customElement } from 'lit/decorators.js';
import { ToggleList } from '../../framework/widgets/forms/ToggleList';

/** Levels side by side. They scroll sideways when they are many. */
@customElement('member-level-list')
export class MemberLevelList extends ToggleList {
  static override styles = [
    ToggleList.styles,
    css`
      :host {
        overflow-x: auto;
        overscroll-behavior: contain;
        scrollbar-width: none;
      }
      div {
        box-sizing: border-box;
        display: flex;
        width: max-content;
        min-width: 100%;
      }
    `,
  ];
}
