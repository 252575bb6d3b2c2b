import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { repeat } from 'lit/directives/repeat.js';
import { within } from '../../runtime/within';

/** So many cards are in sight. */
const VISIBLE = 3;
/** A finger that rests or trembles moves nothing. */
const STILL = 8;
/** A card that has left so much of its place is thrown. */
const THROWN = 0.4;
const FLIGHT = 300;

/** How far the top card is from its place. */
interface Away {
  x: number;
  y: number;
}

/**
 * A pile of cards, the first item on top. The top card follows the finger. When it has been thrown, "card-throw" carries
 * its item, and whoever owns the items says what lies on top now.
 */
@customElement('card-stack')
export class CardStack<Item> extends LitElement {
  static override styles = css`
    :host {
      --x: 0px;
      --y: 0px;
      --tilt: 0deg;
      /* How much of the way to the top the next card has come. */
      --gone: 0;
      display: grid;
      isolation: isolate;
      perspective: calc(1000 * var(--px));
      perspective-origin: 50% 150%;
      /* A code must not scroll away under its reader. */
      touch-action: none;
      user-select: none;
      -webkit-user-select: none;
    }
    .card {
      grid-area: 1 / 1;
      z-index: calc(0 - var(--depth));
      overflow: hidden;
      border-radius: calc(12 * var(--px));
      background: var(--card);
      box-shadow: 0 calc(4 * var(--px)) calc(20 * var(--px)) rgb(0 0 0 / 8%);
      transform: translateZ(calc((var(--gone) - var(--depth)) * 50 * var(--px)));
    }
    .card:first-child {
      transform: translate(var(--x), var(--y)) rotate(var(--tilt));
    }
    :host([settling]) .card {
      transition: transform ${FLIGHT / 1000}s;
    }
    /* Only what lies on top can be read. */
    :host(:not([moving])) .card:not(:first-child) > * {
      visibility: hidden;
    }
  `;

  @property({ attribute: false }) items: readonly Item[] = [];
  /** What tells an item from the others, also when it has changed. */
  @property({ attribute: false }) key: (item: Item) => unknown = (item) => item;
  /** Draws what is on a card. */
  @property({ attribute: false }) card!: (item: Item) => unknown;

  private isFlying = false;
  /** Where the finger has touched, and how that turns the card: 1 at its upper edge, -1 at the lower one. */
  private grip?: Away & { lever: number };

  constructor() {
    super();
    this.addEventListener('pointerdown', this.grab);
    this.addEventListener('pointermove', this.drag);
    this.addEventListener('pointerup', this.release);
    this.addEventListener('pointercancel', this.release);
  }

  override render() {
    return repeat(
      this.items.slice(0, VISIBLE),
      this.key,
      (item, depth) =>
        html`<div class="card" style="--depth: ${depth}" ?inert=${depth > 0}>${this.card(item)}</div>`,
    );
  }

  /** Throws the top card to the left, or further on the way that a finger has shown. The last card stays. */
  async throwTop(to: Away = { x: -this.offsetWidth, y: 0 }): Promise<void> {
    const [item] = this.items;
    if (this.isFlying || this.items.length < 2) return;
    this.isFlying = true;
    this.toggleAttribute('moving', true);
    this.toggleAttribute('settling', true);
    this.style.setProperty('--gone', '1');
    const flight = this.renderRoot.querySelector('.card')!.animate(
      { transform: `translate(${to.x}px, ${to.y}px) rotate(${to.x < 0 ? -3 : 3}deg)`, opacity: 0 },
      {
        duration: matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : FLIGHT,
        easing: 'ease',
        fill: 'forwards',
      },
    );
    // A covered page plays nothing.
    await within(2 * FLIGHT, flight.finished);
    this.dispatchEvent(new CustomEvent<Item>('card-throw', { detail: item }));
    // By then another card lies on top, and nothing was on the screen in between.
    setTimeout(() => {
      flight.cancel();
      this.place({ x: 0, y: 0 });
      this.toggleAttribute('moving', false);
      this.toggleAttribute('settling', false);
      this.isFlying = false;
    });
  }

  /** The share of its place that the top card has left. */
  private shareLeft({ x, y }: Away): number {
    const { offsetWidth, offsetHeight } = this;
    const width = Math.max(0, offsetWidth - Math.abs(x));
    const height = Math.max(0, offsetHeight - Math.abs(y));
    return 1 - (width * height) / (offsetWidth * offsetHeight);
  }

  private place(away: Away, lever = 0): void {
    const { style } = this;
    style.setProperty('--x', `${away.x}px`);
    style.setProperty('--y', `${away.y}px`);
    style.setProperty('--tilt', `${(15 * lever * away.x) / this.offsetWidth}deg`);
    style.setProperty('--gone', String(this.shareLeft(away)));
  }

  private awayBy({ clientX, clientY }: PointerEvent): Away {
    return { x: clientX - this.grip!.x, y: clientY - this.grip!.y };
  }

  private grab(event: PointerEvent): void {
    if (!event.isPrimary || this.isFlying) return;
    const { clientX: x, clientY: y } = event;
    const { top, height } = this.getBoundingClientRect();
    this.grip = { x, y, lever: 1 - (2 * (y - top)) / height };
  }

  private drag(event: PointerEvent): void {
    if (!event.isPrimary || !this.grip) return;
    const away = this.awayBy(event);
    if (!this.hasAttribute('moving')) {
      if (Math.hypot(away.x, away.y) < STILL) return;
      // From now on this is no tap on anything in the card.
      this.setPointerCapture(event.pointerId);
      this.toggleAttribute('moving', true);
      this.toggleAttribute('settling', false);
    }
    this.place(away, this.grip.lever);
  }

  private release(event: PointerEvent): void {
    if (!event.isPrimary || !this.grip) return;
    const away = this.awayBy(event);
    this.grip = undefined;
    if (!this.hasAttribute('moving')) return;
    if (event.type === 'pointerup' && this.items.length > 1 && this.shareLeft(away) >= THROWN) {
      const further = 1 + 200 / Math.hypot(away.x, away.y);
      this.throwTop({ x: away.x * further, y: away.y * further });
      return;
    }
    this.toggleAttribute('settling', true);
    this.toggleAttribute('moving', false);
    this.place({ x: 0, y: 0 });
  }
}
