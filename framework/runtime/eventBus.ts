type EventType<Event> = abstract new (...values: never[]) => Event;

const handlers = new Map<EventType<object>, Set<(event: never) => void>>();

/** Calls the handler for every event of the type. Returns the function that ends this. */
export function listen<Event extends object>(
  type: EventType<Event>,
  handler: (event: Event) => void,
): () => void {
  const ofType = handlers.get(type) ?? new Set();
  handlers.set(type, ofType.add(handler));
  return () => ofType.delete(handler);
}

/** Tells the page what happened. Every handler has run when this returns. */
export function fire(event: object): void {
  for (const handler of [...(handlers.get(event.constructor as EventType<object>) ?? [])]) {
    handler(event as never);
  }
}
