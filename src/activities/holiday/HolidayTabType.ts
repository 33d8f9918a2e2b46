/** The tabs of a holiday's hub, in their order. The total consume is never open. */
export const NATIONAL_YUNYING_ACT_TYPE = {
  LOGIN: 1,
  DAILY_PAY: 2,
  TOTAL_DAY_PAY: 3,
  TOTAL_PAY: 4,
  GIFT: 5,
  EXCHANGE: 6,
  WELFARE: 7,
  TOTAL_CONSUME: 8,
} as const;
