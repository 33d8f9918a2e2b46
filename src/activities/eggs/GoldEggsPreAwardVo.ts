import type { EggAwardSocketVo, PropAwardSocketVo } from '#protocol';

/** What an egg of one kind may hold. */
export class GoldEggsPreAwardVo {
  /** A `GOLD_EGG_TYPE`. */
  color = 0;
  propsList: readonly PropAwardSocketVo[] = [];

  setData({ color, award }: EggAwardSocketVo): this {
    return Object.assign(this, { color: color.value, propsList: award });
  }
}
