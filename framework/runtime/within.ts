/** What the promise gives; undefined when that takes longer than the limit. Phones do not answer every question. */
export function within<Value>(limitMs: number, promise: Promise<Value>): Promise<Value | undefined> {
  const tooLate = new Promise<undefined>((resolve) => setTimeout(resolve, limitMs));
  return Promise.race([promise, tooLate]);
}
