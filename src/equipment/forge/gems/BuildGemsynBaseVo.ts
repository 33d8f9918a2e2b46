import type { AttVo } from '#core/role/AttVo';

/** How a gem becomes the next: a row of the table `stone_compose`. */
export interface BuildGemsynBaseVo {
  readonly tid: number;
  /** 0 at the top level. */
  readonly nextTid: number;
  readonly lv: number;
  /** So many of it make one of the next. */
  readonly count: number;
  readonly attList: readonly AttVo[];
}
