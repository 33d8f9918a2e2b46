import type { MeleeActRankSocketVo } from '#protocol';

/** A place in the ranking of a melee activity. */
export class MeleeActivityRankVo {
  rank: number;
  name: string;
  val: number;

  constructor({ rank, name, val }: MeleeActRankSocketVo) {
    this.rank = rank.value;
    this.name = name;
    this.val = val;
  }
}
