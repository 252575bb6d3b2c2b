import { isNothing } from '../runtime/isNothing';
import { isRecord } from '../runtime/isRecord';
import { fenOf, priceText, yuanText } from '../runtime/texts/money';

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

/** The text; empty for nothing. */
export const text = (value: unknown): string => (isNothing(value) ? '' : String(value));

/** The number, also when it came as a text; otherwise what is given. */
export function number(value: unknown, otherwise = 0): number {
  const read = typeof value === 'number' ? value : text(value) === '' ? Number.NaN : Number(value);
  return Number.isFinite(read) ? read : otherwise;
}

/** The whole number; otherwise what is given. A state or a kind that is not told is NaN, which is none of them. */
export const whole = (value: unknown, otherwise = Number.NaN): number => Math.trunc(number(value, otherwise));

/** Whether a flag is set, such as "IS_DONE". */
export const isYes = (value: unknown): boolean => number(value) === 1;

/** The whole fen of an amount that comes in yuan; otherwise the fen that are given. */
export const fen = (value: unknown, otherwise = 0): number => fenOf(number(value, otherwise / 100));

/** "9.90元" for an amount that comes in yuan; empty when none came. */
export const yuan = (value: unknown): string => text(value) && `${yuanText(fen(value))}元`;

/** "￥9.90" for an amount that comes in yuan; empty when none came: what has no price is not free. */
export const priceOf = (value: unknown): string => text(value) && priceText(fen(value));

/** The records of a list; empty when there is no list. */
export const list = <Item>(value: SentList<Item> | undefined): Sent<Item>[] =>
  Array.isArray(value) ? (value.filter(isRecord) as Sent<Item>[]) : [];

/** The texts of a list of texts. */
export const texts = (value: unknown): string[] => (Array.isArray(value) ? value.map(text) : []);

/** The whole numbers of a list of them, such as the operations that are offered. */
export const wholes = (value: unknown): number[] =>
  Array.isArray(value) ? value.map((one) => whole(one)) : [];
