/*
 * Lists the tutorials by guide id and ties them to the functions they belong to. Two also hand
 * over an item, because the step they teach needs something to work on.
 */
import { FunctionId } from '#protocol';
import { debrisTid } from '../../items/debris';

/** The first quick-select settings take his fragment. */
const BLUE_GENERAL = 1005;
/**
 * Given by the guide to strengthening mounts, so that the player has one by then.
 */
const FIRST_MOUNT = 160001;

/** A row of the table `guide`. `award_item` is what the player is given, once, to go through the guide with. */
export interface GuideRow {
  /**
   * An id that is also a key of `function_open`, where the conditions for opening stand.
   */
  fun_id: number;
  /**
   * An item id. Absent in guides that give nothing.
   */
  award_item?: number;
}

/**
 * The keys are the guide ids, in no order of opening: guide 20 belongs to smelting, open from
 * level 8, and guide 19 to the sign-in, open from level 20.
 */
export const guideRows: Record<number, GuideRow> = {
  1: { fun_id: FunctionId.FUNOPEN_ACHIEVEMENT },
  2: { fun_id: FunctionId.FUNOPEN_ACTIVE },
  3: { fun_id: FunctionId.FUNOPEN_ADVISER },
  4: { fun_id: FunctionId.FUNOPEN_AWAKEN },
  5: { fun_id: FunctionId.FUNOPEN_CITY_TAX },
  6: { fun_id: FunctionId.FUNOPEN_DUP_CRUSADE },
  7: { fun_id: FunctionId.FUNOPEN_DUP_DAN },
  8: { fun_id: FunctionId.FUNOPEN_DUP_EXP },
  9: { fun_id: FunctionId.FUNOPEN_DUP_EXPEDITION },
  10: { fun_id: FunctionId.FUNOPEN_DUP_GENERAL },
  11: { fun_id: FunctionId.FUNOPEN_DUP_HERO },
  12: { fun_id: FunctionId.FUNOPEN_DUP_MONEY },
  13: { fun_id: FunctionId.FUNOPEN_DUP_STEP },
  14: { fun_id: FunctionId.FUNOPEN_GUILD },
  15: { fun_id: FunctionId.FUNOPEN_HORSE_STRENG, award_item: FIRST_MOUNT },
  16: { fun_id: FunctionId.FUNOPEN_JINJIE },
  17: { fun_id: FunctionId.FUNOPEN_MASTER_TUPO },
  18: { fun_id: FunctionId.FUNOPEN_PALACE },
  19: { fun_id: FunctionId.FUNOPEN_SIGN },
  20: { fun_id: FunctionId.FUNOPEN_SMELT, award_item: debrisTid(BLUE_GENERAL) },
  21: { fun_id: FunctionId.FUNOPEN_XIULIAN },
  22: { fun_id: FunctionId.FUNOPEN_EQUIP_MALL },
  23: { fun_id: FunctionId.FUNOPEN_TRAVEL },
  24: { fun_id: FunctionId.FUNOPEN_ASHRAM },
};
