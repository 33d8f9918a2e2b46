import type { JbInfoSocketVo } from '#protocol';

/** How far a general has come with one fetter. */
export class MasterFetterVo {
  readonly id: number;
  /** Below 0 while it is not active; 0 is the first level. */
  level: number;

  constructor(info: JbInfoSocketVo) {
    this.id = info.jbId.value;
    this.level = info.level.value;
  }
}
