/**
 * Adds up a list of amounts, giving 0 for an empty one.
 */
export const sum = (amounts: number[]): number => amounts.reduce((total, amount) => total + amount, 0);
