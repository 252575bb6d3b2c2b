import { css, html, nothing, type PropertyValues } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/bars/ProgressBar';
import { ToggleItem } from '../../framework/widgets/forms/ToggleItem';
import '../../framework/widgets/pictures/CacheImage';
import type { Level } from './Member';

/** A level, and how far it is to the next one. Its value is the level's code. */
@customElement('member-level-module')
export class MemberLevelModule extends ToggleItem<string> {
  static override styles = [
    ToggleItem.styles,
    css`
      :host {
        position: relative;
        flex: 1 0 calc(180 * var(--px));
        box-sizing: border-box;
        min-width: 0;
        padding: calc(20 * var(--px)) calc(8 * var(--px));
        border-radius: calc(12 * var(--px));
        text-align: center;
      }
      :host([selected]) {
        background: var(--pale-blue);
      }
      cache-image {
        width: calc(88 * var(--px));
        height: calc(88 * var(--px));
        border-radius: 50%;
      }
      /* From this picture to the next. */
      .way {
        position: absolute;
        z-index: 1;
        top: calc(60 * var(--px));
        left: calc(50% + 52 * var(--px));
        width: calc(100% - 104 * var(--px));
      }
      progress-bar {
        height: calc(8 * var(--px));
      }
      .marker {
        position: absolute;
        top: 50%;
        width: calc(16 * var(--px));
        height: calc(16 * var(--px));
        border-radius: 50%;
        background: var(--dark-blue);
        transform: translate(-50%, -50%);
      }
      .name,
      .note {
        display: block;
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      /* As wide as the level, however long. */
      .name {
        width: 0;
        min-width: 100%;
        margin-top: calc(10 * var(--px));
        font-size: calc(26 * var(--px));
      }
      :host([selected]) .name {
        color: var(--dark-blue);
      }
      .note {
        font-size: calc(22 * var(--px));
        color: var(--text-second);
      }
    `,
  ];

  @property({ attribute: false }) level!: Level;
  /** Nothing comes after it. */
  @property({ type: Boolean }) last = false;

  override updated(changed: PropertyValues): void {
    super.updated(changed);
    if (this.selected && changed.has('selected')) this.scrollIntoView({ block: 'nearest', inline: 'center' });
  }

  private renderWay(progress: number) {
    return html`<span class="way">
      <progress-bar aria-label="升级进度" percent=${progress}></progress-bar>
      ${progress > 0 && progress < 100 ? html`<span class="marker" style="left: ${progress}%"></span>` : nothing}
    </span>`;
  }

  override render() {
    const { name, note, picture, progress } = this.level;
    return html`
      <cache-image src=${picture}></cache-image>
      ${this.last ? nothing : this.renderWay(progress)}
      <span class="name">${name}</span>
      <span class="note">${note}</span>
    `;
  }
}
