/** What all shops' goods have: `num` of an item for `price` in the money type `payType`. */
export interface Offer {
  itemTid: number;
  num: number;
  payType: number;
  price: number;
}

/** The tags on goods cells. */
export const TAG = { hot: 1, recommended: 2, rare: 3, cheap: 4, limited: 5, fresh: 6 };

/** A row as the files write it: the id, the item, how many, the price, and what else it has. */
export type Listed<More> = readonly [id: number, itemTid: number, num: number, price: number, more?: Partial<More>];

/** Rows that share a currency and whatever `usual` says, unless they say otherwise. */
export const pricedIn = <More extends object>(payType: number, usual: More, rows: readonly Listed<More>[]) =>
  rows.map(([id, itemTid, num, price, more]): Offer & More & { id: number } => {
    return { id, itemTid, num, payType, price, ...usual, ...more };
  });
