import type { PropsVo } from '#items/PropsVo';
import type { PubSuperLogSocketVo } from '#protocol';
import { DrawLogVo } from './DrawLogVo';
import { knownAwards } from './DrawPoolVo';

/** The items of one draw in the super pub of either family. */
export class SuperPubLogVo extends DrawLogVo {
  readonly propsList: readonly PropsVo[];

  constructor(record: PubSuperLogSocketVo) {
    super(record);
    this.propsList = knownAwards(record.awardList);
  }

  get gains(): string {
    return this.propsList.map(({ colorName, count }) => `${colorName}x${count}`).join('、');
  }
}
