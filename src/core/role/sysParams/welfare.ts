export const welfareParams = {
  /** The award package for following the game's official account. */
  FOLLOW_GIFT: 1234,
  /** A text: how the highest VIP levels reach their customer service. */
  SUPER_VIP_CONTACT: 1235,
  /** The VIP level from which the privilege window replaces the VIP window. */
  SUPER_VIP_LEVEL: 1236,
  /** The award packages that the claims of two privilege cards give besides their own. */
  PRIVILEGE_MASTER_GIFT: 6201,
  PRIVILEGE_MONTHCARD_GIFT: 6202,
} as const;
