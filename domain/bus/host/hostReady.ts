import { native } from './chooseHost';

let readiness: Promise<void> | undefined;

/** Prepares the host of this page; settles when it knows its user. Questions wait by themselves. */
export function hostReady(): Promise<void> {
  readiness ??= native.ready();
  return readiness;
}
