import type { GoodsDetail } from '../../contract/goods';
import { list, type Sent, text, whole } from '../../framework/server/sent';

/** Chosen values: their ids by the ids of their properties. */
export type Choice = Readonly<Record<string, string>>;

/** Something that the user chooses a value of, such as the colour. */
export interface GoodsProperty {
  id: string;
  name: string;
  values: readonly { id: string; name: string }[];
}

/** What one choice of values buys. */
export interface GoodsSku {
  id: string;
  choice: Choice;
  /** The names of its values, such as "天青色 四件套". */
  name: string;
  /** Yuan, as the server writes it. */
  price: string;
  /** What the price saves, in the server's words. */
  discount: string;
  stock: number;
  picture: string;
}

/** Reads values as servers and lists write them: "12:34;13:57". */
export const choiceOf = (pairs: string): Choice =>
  Object.fromEntries(
    pairs
      .split(';')
      .map((pair) => pair.split(':'))
      .filter(([property, value]) => property && value),
  );

/** What goods can be chosen by, and which SKU a choice leads to. Both are in the server's order. */
export class Specifications {
  readonly properties: readonly GoodsProperty[];
  readonly skus: readonly GoodsSku[];

  constructor({ SKU_PROP, SKU_MAP }: Pick<Sent<GoodsDetail>, 'SKU_PROP' | 'SKU_MAP'>) {
    this.properties = list(SKU_PROP).map(({ SKU_PID, SKU_PNAME, SKU_VALUES }) => ({
      id: text(SKU_PID),
      name: text(SKU_PNAME),
      values: list(SKU_VALUES).map(({ SKU_VID, SKU_VNAME }) => ({
        id: text(SKU_VID),
        name: text(SKU_VNAME),
      })),
    }));
    const skus = Object.entries(SKU_MAP ?? {}).map(([pairs, sku]) => {
      const choice = choiceOf(pairs);
      return {
        id: text(sku?.skuid),
        choice,
        name: this.namesOf(choice),
        price: text(sku?.sale_price),
        discount: text(sku?.discount),
        stock: whole(sku?.stock, 0),
        picture: text(sku?.small_pic),
      };
    });
    // Nobody buys what has no price.
    this.skus = skus.filter(({ price }) => price);
  }

  /** Reads values as choiceOf does, without those that the goods no longer have. */
  offeredOf(pairs: string): Choice {
    const choice = choiceOf(pairs);
    const offered = this.properties.filter(({ id, values }) =>
      values.some((value) => value.id === choice[id]),
    );
    return Object.fromEntries(offered.map(({ id }) => [id, choice[id]!]));
  }

  /** The SKU that a choice leads to; undefined while a property is left open, and when nobody sells it so. */
  skuOf(choice: Choice): GoodsSku | undefined {
    // Goods of one kind have nothing to choose, though their only SKU has a key: "0:0".
    if (!this.properties.length) return this.skus.slice(-1)[0];
    const isWhole = this.properties.every(({ id }) => choice[id]);
    return isWhole ? this.skus.filter((sku) => isAmong(sku.choice, choice)).slice(-1)[0] : undefined;
  }

  /** Whether a value leads to a SKU, together with what is chosen of the other properties. */
  leadsToSku(choice: Choice, property: string, value: string): boolean {
    const tried = { ...choice, [property]: value };
    // What is still open agrees with every SKU.
    return this.skus.some((sku) => isAmong(sku.choice, { ...sku.choice, ...tried }));
  }

  private namesOf(choice: Choice): string {
    return this.properties
      .map(({ id, values }) => values.find((value) => value.id === choice[id])?.name)
      .filter(Boolean)
      .join(' ');
  }
}

const isAmong = (some: Choice, all: Choice): boolean =>
  Object.entries(some).every(([property, value]) => all[property] === value);
