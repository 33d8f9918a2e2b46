export const activitiesParams = {
  /** The item that the draws for famous generals consume, and what one costs in gold. */
  FAMOUS_PUB_CONSUME_PROPS: 6401,
  FAMOUS_PUB_CONSUME_PRICE: 6402,
} as const;
