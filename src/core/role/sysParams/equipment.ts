export const equipmentParams = {
  /** Silver for one attempt at level 0. */
  EQUIP_STRENGTH_PRICE: 1192,
  SUB_EQUIP_STRENGTH_PRICE: 1219,
  SUB_EQUIP_STRENGTH_PRICE_PER_LEVEL: 1220,
  /** Where the colour bands of a wash value end, in ten-thousandths of the highest value. */
  EQUIP_WASH_COLOR_1: 5401,
  EQUIP_WASH_COLOR_2: 5402,
  EQUIP_WASH_COLOR_3: 5403,
  EQUIP_WASH_COLOR_4: 5404,
  EQUIP_WASH_COLOR_5: 5405,
  /** Lock items for a wash with one locked row, and with two. */
  EQUIP_WASH_ONE: 5406,
  EQUIP_WASH_TWO: 5407,
} as const;
