import type { AttVo } from '#core/role/AttVo';

/** One gem hole of an item, with what its gem gives. */
export interface BuildGemInfoVo {
  holeId: number;
  /** 0: empty. */
  stoneTid: number;
  stoneAttr: AttVo[];
}
