/** Servers also send "null", "undefined" and blanks for nothing. */
export const isNothing = (value: unknown): boolean => /^(null|undefined|\s+)$/.test(String(value));
