import { isRecord } from '../runtime/isRecord';

// Servers send numbers as texts, null for nothing, and leave keys out. These types say so, and these readers
// turn what came into what a page can trust.

/** What a server really sent for a type of the contract. */
export type Sent<Type> = Type extends readonly (infer Item)[]
  ? SentList<Item>
  : Type extends object
    ? { readonly [Key in keyof Type]?: Sent<NonNullable<Type[Key]>> }
    : unknown;

/** Perhaps a list. Read it with list(). */
export interface SentList<Item> {
  readonly item?: Item;
}

export const text = (value: unknown): string => (value === null || value === undefined ? '' : String(value));

/** The text of a key for which servers also send "null" or "undefined" when they mean nothing. */
export const filledText = (value: unknown): string => text(value).replace(/^(null|undefined)$/, '');

/** The number, also when it came as a text; otherwise what is given. */
export function number(value: unknown, otherwise = 0): number {
  const read = typeof value === 'number' ? value : text(value).trim() === '' ? Number.NaN : Number(value);
  return Number.isFinite(read) ? read : otherwise;
}

/** The whole number that a state or a kind is; NaN, which is none of them, for anything else. */
export const whole = (value: unknown): number => Math.trunc(number(value, Number.NaN));

/** The records of a list; empty when there is no list. */
export const list = <Item>(value: SentList<Item> | undefined): Sent<Item>[] =>
  Array.isArray(value) ? (value.filter(isRecord) as Sent<Item>[]) : [];

/** The texts of a list of texts. */
export const texts = (value: unknown): string[] => (Array.isArray(value) ? value.map(text) : []);
