/*
 * Slides a slotted frame down with the user's finger and shows a spinner while a pull or a refresh
 * goes on. followPull reports the gesture in the document given to watch, the phase and distance
 * set from it drive render, and a pull that went far enough calls refresh. From then on the
 * element stays in its refreshing phase until end is called.
 */
import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import type { DocumentWindow } from './eachDocument';
import { followPull } from './followPull';

/** How far the document comes down before it lets go into a refresh. */
const FAR_ENOUGH = 56;

/** Holds a page's frame and lets the user pull its document down to refresh it. */
@customElement('refresh-view')
export class RefreshView extends LitElement {
  static override styles = css`
    :host {
      position: relative;
      flex: 1;
      overflow: hidden;
      background: #f2f5f6;
    }
    slot {
      display: block;
      height: 100%;
    }
    .settling {
      transition: transform 0.2s;
    }
    ::slotted(iframe) {
      display: block;
      width: 100%;
      height: 100%;
      border: 0;
      background: #fff;
    }
    [role='status'] {
      position: absolute;
      top: 16px;
      left: calc(50% - 11px);
      box-sizing: border-box;
      width: 22px;
      height: 22px;
      border: 2px solid #c5ccd0;
      border-top-color: #28acff;
      border-radius: 50%;
    }
    .refreshing {
      animation: turn 0.8s linear infinite;
    }
    @keyframes turn {
      to {
        transform: rotate(1turn);
      }
    }
    @media (prefers-reduced-motion: reduce) {
      .settling {
        transition: none;
      }
      .refreshing {
        animation: none;
      }
    }
  `;

  @property({ attribute: false }) enabled = false;

  @state() private phase: 'resting' | 'pulling' | 'refreshing' = 'resting';
  @state() private distance = 0;

  /** Follows pulls in a document; `refresh` says whether anything will call `end`. */
  watch(view: DocumentWindow, refresh: () => boolean): void {
    // A refresh begun earlier may still show; without this its phase would keep refusing pulls.
    this.end();
    followPull(view, {
      // Asked only when a finger or button goes down, so a change of enabled does not stop a
      // running pull.
      allowed: () => this.enabled && this.phase === 'resting',
      move: (distance) => {
        this.phase = 'pulling';
        // The page moves half as far as the finger: 112 pixels give 56, just enough to refresh,
        // and beyond 192 it stays at 96.
        this.distance = Math.min(distance / 2, 96);
      },
      release: () => {
        if (this.distance < FAR_ENOUGH) return this.end();
        this.phase = 'refreshing';
        this.distance = FAR_ENOUGH;
        // When nothing is going to call end, the spinner would otherwise stay for good.
        if (!refresh()) this.end();
      },
    });
  }

  end(): void {
    this.phase = 'resting';
    this.distance = 0;
  }

  override render() {
    const transform = this.distance ? `translateY(${this.distance}px)` : 'none';
    return html`
      ${this.phase === 'resting' ? nothing : html`<div role="status" aria-label="刷新" class=${this.phase}></div>`}
      <slot class=${this.phase === 'pulling' ? '' : 'settling'} style="transform:${transform}"></slot>
    `;
  }
}
