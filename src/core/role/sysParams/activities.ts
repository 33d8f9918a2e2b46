export const activitiesParams = {
  /** The item that the draws for famous generals consume, and what one costs in gold. */
  FAMOUS_PUB_CONSUME_PROPS: 6401,
  FAMOUS_PUB_CONSUME_PRICE: 6402,
  /** The packages that the ranked activities show, and those whose items they mark. */
  TRAVEL_ACT_SHOW: 1164,
  TRAVEL_ACT_STATE: 1163,
  TRAVEL_ACT_SHOW_3: 1254,
  TRAVEL_ACT_STATE_3: 1253,
  TRAVEL_ACT_SHOW_4: 1267,
  TRAVEL_ACT_STATE_4: 1266,
  TRAVEL_ACT_SHOW_5: 1280,
  TRAVEL_ACT_STATE_5: 1279,
  TRAVEL_ACT_SHOW_6: 1293,
  TRAVEL_ACT_STATE_6: 1292,
  HALL_ACT_SHOW: 1180,
  HALL_ACT_STATE: 1179,
  HALL_ACT_SHOW_2: 1229,
  HALL_ACT_STATE_2: 1228,
  DUP_GENERAL_ACT_SHOW: 6411,
  DUP_GENERAL_ACT_SHOW_2: 6412,
  DUP_GENERAL_ACT_SHOW_3: 6413,
  DUP_GENERAL_ACT_SHOW_4: 6414,
  DUP_GENERAL_ACT_SHOW_5: 6415,
  DUP_GENERAL_ACT_SHOW_6: 6416,
  DUP_GENERAL_ACT_SHOW_7: 6417,
  /** How many more fights of each material dungeon may be bought. */
  HALL_ACT_ADD_COUNT: 1183,
  HALL_ACT_ADD_COUNT_2: 1232,
  /** The item that pays for a roll on the dice board, and how many. */
  DICE_MATERIAL: 6421,
  DICE_MATERIAL_NUM: 6422,
  /** In gold. */
  DICE_ROLL_COST: 6423,
  DICE_RESET_COST: 6424,
  /** The award package for reaching the last square. */
  DICE_PASS_PACKAGE: 6425,
} as const;
