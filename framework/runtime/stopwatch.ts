/**
 * Starts now. Gives how many milliseconds have passed since: the phone's clock may have been put back meanwhile, and the
 * browser's own stands still while some phones sleep.
 */
export function stopwatch(): () => number {
  const begin = [Date.now(), performance.now()] as const;
  return () => Math.max(Date.now() - begin[0], performance.now() - begin[1]);
}
