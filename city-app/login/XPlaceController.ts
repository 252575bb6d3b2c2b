import type { Place } from '../../framework/runtime/places/places';

/** The views of a page, one at a time, and the way that the user came through them. */
export class XPlaceController {
  private readonly way: Place[] = [];

  /** `show` puts the view of a place on the screen. */
  constructor(private readonly show: (place: Place) => void) {}

  /** A view that the user came through is gone back to, so that nobody walks in circles. */
  goTo(place: Place): void {
    if (place === this.way.slice(-1)[0]) return;
    const index = this.way.indexOf(place);
    if (index >= 0) this.way.length = index;
    this.way.push(place);
    this.show(place);
  }

  /** Shows the view before this one; false when this is the first. */
  back(): boolean {
    const previous = this.way[this.way.length - 2];
    if (previous) this.goTo(previous);
    return Boolean(previous);
  }
}
