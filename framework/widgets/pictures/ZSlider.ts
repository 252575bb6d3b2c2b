import { css, html, LitElement, nothing, type PropertyValues } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import { Poller } from '../../page/Poller';
import { animationsEnd } from '../dialogs/animationsEnd';
import { zSliderIndicatorRecSkin } from './zSliderIndicatorRecSkin';

/** Carries the index of the slide that is shown now. */
export type ZSliderChangeEvent = CustomEvent<number>;

/** A finger that has moved less has not decided yet. */
const DECIDED = 8;
const SWIPE = 20;

/**
 * Shows one of the elements in it at a time. A swipe moves on, and so does an interval. "slide-change" follows.
 */
@customElement('z-slider')
export class ZSlider extends LitElement {
  static override styles = [
    zSliderIndicatorRecSkin,
    css`
      :host {
        position: relative;
        display: block;
        overflow: hidden;
      }
      .track {
        display: grid;
        height: 100%;
        outline: none;
        touch-action: pan-y;
        user-select: none;
        -webkit-user-select: none;
      }
      .track.glides {
        transition: transform 0.4s ease-out;
      }
      /* The track itself is mostly out of sight. */
      .track:focus-visible + .focus {
        position: absolute;
        inset: 0;
        border: 2px solid var(--blue);
        border-radius: inherit;
        pointer-events: none;
      }
      /* Whatever the slides' own styles say: those of a button unset everything. */
      ::slotted(*) {
        grid-area: 1 / 1 !important;
        min-width: 0 !important;
      }
      @media (prefers-reduced-motion: reduce) {
        .track.glides {
          transition: none;
        }
      }
    `,
  ];

  /** What the slides are, for a screen reader. */
  @property() label = '';
  /** The first slide follows the last. */
  @property({ type: Boolean }) loop = false;
  /** How long a slide stands, in ms. With 0 it waits for a swipe. */
  @property({ type: Number }) interval = 0;
  /** Slides come from below and take no swipe, so that the page scrolls. */
  @property({ type: Boolean }) vertical = false;
  @property() indicator: 'dots' | 'number' | 'none' = 'dots';

  /** The slide that is shown, from the start or by now. */
  @property({ type: Number }) index = 0;
  @state() private slides: HTMLElement[] = [];
  @query('.track') private track!: HTMLElement;
  /** In slides. It lies between two of them while they move. */
  private position = 0;
  /** Where the slides are going to stand, or do. */
  private target = 0;
  private press?: { x: number; position: number; isDrag: boolean };
  private toldIndex = 0;
  private glides = 0;
  private player?: Poller;

  override connectedCallback(): void {
    super.connectedCallback();
    if (this.hasUpdated) this.play();
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    this.player?.stop();
  }

  override updated(changed: PropertyValues): void {
    if (changed.has('slides') || changed.has('interval')) this.play();
  }

  override render() {
    const { length } = this.slides;
    return html`
      <div
        class="track"
        role="group"
        aria-label=${length > 1 ? `${this.label} ${this.index + 1}/${length}` : this.label}
        tabindex=${length > 1 ? 0 : nothing}
        @pointerdown=${this.hold}
        @pointermove=${this.drag}
        @pointerup=${this.release}
        @pointercancel=${this.release}
        @pointerleave=${this.release}
        @keydown=${this.turn}
        @dragstart=${(event: Event) => event.preventDefault()}
      >
        <slot @slotchange=${this.takeSlides}></slot>
      </div>
      <div class="focus"></div>
      ${length > 1 ? this.renderIndicator() : nothing}
    `;
  }

  private renderIndicator() {
    if (this.indicator === 'none') return nothing;
    if (this.indicator === 'number') {
      return html`<span class="number" aria-hidden="true">${this.index + 1}/${this.slides.length}</span>`;
    }
    const dot = (_: unknown, index: number) => html`<i class=${index === this.index ? 'on' : ''}></i>`;
    return html`<div class="dots">${this.slides.map(dot)}</div>`;
  }

  private takeSlides({ target }: Event): void {
    this.slides = (target as HTMLSlotElement).assignedElements() as HTMLElement[];
    this.settle(Math.max(0, Math.min(this.index, this.slides.length - 1)));
  }

  private play(): void {
    this.player?.stop();
    if (!this.interval || this.slides.length < 2 || !this.isConnected) return;
    const glide = () => {
      const next = this.index + 1;
      return this.glideTo(this.loop || next < this.slides.length ? next : 0);
    };
    this.player = new Poller(glide, { everyMs: this.interval, afterResumeMs: this.interval });
    this.player.restart(this.interval);
  }

  private shift(slides: number): string {
    return `translate${this.vertical ? 'Y' : 'X'}(${slides * 100}%)`;
  }

  private move(position: number): void {
    this.position = position;
    this.track.style.transform = this.shift(-position);
  }

  /** Puts each slide where it is nearest to the middle, so that a loop has no end. */
  private place(middle: number): void {
    const { length } = this.slides;
    this.slides.forEach((slide, index) => {
      const laps = this.loop ? Math.round((middle - index) / length) : 0;
      slide.style.transform = this.shift(index + laps * length);
    });
  }

  /** Moves on to a slide. In a loop the one behind the last is the first. */
  async glideTo(target: number): Promise<void> {
    const { length } = this.slides;
    const position = this.loop ? target : Math.max(0, Math.min(target, length - 1));
    this.target = position;
    this.index = ((position % length) + length) % length;
    this.place((this.position + position) / 2);
    // A finger may land on any of them before they stand.
    for (const slide of this.slides) slide.removeAttribute('inert');
    this.track.classList.add('glides');
    this.move(position);
    const glide = ++this.glides;
    await animationsEnd(this.track);
    if (glide === this.glides) this.settle(this.index);
  }

  private settle(index: number): void {
    this.index = index;
    this.target = index;
    this.track.classList.remove('glides');
    this.place(index);
    this.move(index);
    this.slides.forEach((slide, other) => {
      slide.toggleAttribute('inert', other !== index);
    });
    if (index === this.toldIndex) return;
    this.toldIndex = index;
    this.dispatchEvent(new CustomEvent('slide-change', { detail: index }) satisfies ZSliderChangeEvent);
  }

  private hold({ clientX }: PointerEvent): void {
    if (this.vertical || this.slides.length < 2) return;
    this.player?.stop();
    this.glides++;
    const { m41 } = new DOMMatrix(getComputedStyle(this.track).transform);
    this.track.classList.remove('glides');
    this.move(-m41 / this.track.clientWidth);
    this.press = { x: clientX, position: this.position, isDrag: false };
  }

  private drag({ clientX, pointerId }: PointerEvent): void {
    const { press } = this;
    if (!press) return;
    const moved = clientX - press.x;
    if (!press.isDrag) {
      if (Math.abs(moved) < DECIDED) return;
      press.isDrag = true;
      this.track.setPointerCapture(pointerId);
    }
    const position = press.position - moved / this.track.clientWidth;
    this.place(position);
    this.move(position);
  }

  private release({ type, clientX }: PointerEvent): void {
    const { press } = this;
    if (!press) return;
    this.press = undefined;
    const moved = type === 'pointerup' ? clientX - press.x : 0;
    // A flick counts from where the last one leads, however quickly it follows; a tap leaves that as it is.
    this.glideTo(Math.abs(moved) > SWIPE ? this.target - Math.sign(moved) : this.target);
    this.play();
  }

  private turn({ key }: KeyboardEvent): void {
    if (key === 'ArrowRight') this.glideTo(this.index + 1);
    if (key === 'ArrowLeft') this.glideTo(this.index - 1);
  }
}
