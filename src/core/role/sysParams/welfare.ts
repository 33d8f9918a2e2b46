export const welfareParams = {
  /** The VIP level from which the privilege window replaces the VIP window. */
  SUPER_VIP_LEVEL: 1236,
} as const;
