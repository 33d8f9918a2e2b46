export const itemsParams = {
  /** The most places that the bag window shows. */
  BAG_MAX_CAPACITY: 5101,
} as const;
