/** The pages of the activity gift window. */
export const ACTIVITY_GIFT_TYPE = { DIRECT_BUY: 1 } as const;
