export const generalsParams = {
  MAX_MASTER_NUM: 5301,
  /** The awaken level from which a general can rise in quality. */
  UPQUALITY_AWAKEN_LVL: 5302,
  /** The general's levels that open its three skill slots. */
  FIRST_SKILL_LIMIT_LVL: 1024,
  SECOND_SKILL_LIMIT_LVL: 1025,
  THIRD_SKILL_LIMIT_LVL: 1026,
  /** How many attribute pills a general of each colour can take; `PURE` is violet. */
  SHU_XING_DAN_MAX_WHITE: 5311,
  SHU_XING_DAN_MAX_GREEN: 5312,
  SHU_XING_DAN_MAX_BLUE: 5313,
  SHU_XING_DAN_MAX_PURE: 5314,
  SHU_XING_DAN_MAX_ORANGE: 5315,
  SHU_XING_DAN_MAX_RED: 5316,
  /** The general's level that opens slot 0; those of slots 1 to 3 have the next ids. */
  FIRST_TROOP_POS_LVL: 5320,
  FIRST_FORMATION_POS_LVL: 5324,
  LEARN_TROOP_CONSUME_GOLDCOIN: 5330,
  LEARN_FORMATION_CONSUME_GOLDCOIN: 5331,
  RESET_TROOP_CONSUME_GOLDCOIN: 5332,
  RESET_FORMATION_CONSUME_GOLDCOIN: 5333,
  /** The stars that open the slots of god equipment. */
  GOD_EQUIP_GRID_1: 5341,
  GOD_EQUIP_GRID_2: 5342,
  GOD_EQUIP_GRID_3: 5343,
  GOD_EQUIP_GRID_4: 5344,
  /** The break-through levels that open the slots of god armour. */
  GOD_CLOTH_GRID_1: 5351,
  GOD_CLOTH_GRID_2: 5352,
  GOD_CLOTH_GRID_3: 5353,
  GOD_CLOTH_GRID_4: 5354,
  GOD_CLOTH_GRID_5: 5355,
} as const;
