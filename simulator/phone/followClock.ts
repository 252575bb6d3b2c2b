/** Gives a window the time of a clock in place of the computer's. */
export function followClock(view: Window & typeof globalThis, now: () => number): void {
  view.Date = new Proxy(view.Date, {
    construct: (Own, values, target) => Reflect.construct(Own, values.length ? values : [now()], target),
    get: (Own, key) => (key === 'now' ? now : Reflect.get(Own, key)),
  });
}
