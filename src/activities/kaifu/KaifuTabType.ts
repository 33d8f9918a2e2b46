/** The tabs of a server-opening hub, in their order. */
export const KAIFU_ACTIVITY_TYPE = { TOTAL_PAY: 1, TOTAL_DAY_PAY: 2 } as const;
