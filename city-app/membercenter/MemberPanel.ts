import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';
import '../../framework/widgets/pictures/CacheImage';
import type { Member } from './Member';
import './MemberLevelList';
import './MemberLevelModule';

/** The user among the levels of members. A tap on a level fires "choose" with its code. */
@customElement('member-panel')
export class MemberPanel extends LitElement {
  static override styles = css`
    header {
      display: flex;
      align-items: center;
      gap: calc(24 * var(--px));
      padding: calc(30 * var(--px)) calc(30 * var(--px)) calc(10 * var(--px));
    }
    cache-image {
      width: calc(110 * var(--px));
      height: calc(110 * var(--px));
      border-radius: 50%;
    }
    p {
      flex: 1;
      min-width: 0;
      margin: 0;
      font-size: calc(30 * var(--px));
      overflow-wrap: anywhere;
    }
    small {
      display: block;
      margin-top: calc(6 * var(--px));
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
    member-level-list {
      padding: calc(10 * var(--px)) calc(20 * var(--px)) calc(20 * var(--px));
    }
  `;

  @property({ attribute: false }) member!: Member;
  /** Code of the level whose privileges are shown. */
  @property() chosen = '';

  private choose({ detail }: ToggleSelectEvent<string>): void {
    this.dispatchEvent(new CustomEvent('choose', { detail: detail.item.value }));
  }

  override render() {
    const { picture, text, levels } = this.member;
    return html`
      <header>
        <cache-image src=${picture}></cache-image>
        <p>${text}<small>每月1号更新等级</small></p>
      </header>
      <member-level-list label="会员等级" @toggle-select=${this.choose}>
        ${levels.map(
          (level) => html`<member-level-module
            .level=${level}
            .value=${level.code}
            .selected=${level.code === this.chosen}
            ?last=${level === levels.slice(-1)[0]}
          ></member-level-module>`,
        )}
      </member-level-list>
    `;
  }
}
