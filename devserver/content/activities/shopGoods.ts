interface Good {
  id: number;
  tid: number;
  num: number;
  /** How often the player may buy it; 0: without end. */
  limit: number;
  /** In the shop's score. */
  cost: number;
  /** The tag: 1, 2, or 0 for none. */
  state: number;
}

/** The score that the sample starts with in each shop. */
export const SCORE_AT_START = 3000;

const good = (id: number, tid: number, num: number, cost: number, limit = 0, state = 0): Good => ({
  id,
  tid,
  num,
  limit,
  cost,
  state,
});

/** The goods of each pay shop. The last is out of reach for a while. */
export const PAY_SHOP_GOODS: readonly Good[] = [
  good(1, 133007, 5, 500, 3, 1),
  good(2, 133013, 1, 1200, 2, 2),
  good(3, 110002, 10, 100),
  good(4, 130004, 10, 200),
  good(5, 131001, 2, 400, 5),
  good(6, 136014, 10, 900, 1, 1),
  good(7, 200101, 1, 300, 2),
  good(8, 133011, 5, 250, 10),
  good(9, 200102, 1, 40_000, 1, 2),
];

/** It is sold out from the start. */
export const SOLD_OUT_GOOD = 6;
