import type { EggDataSocketVo } from '#protocol';

/** One dealt egg. */
export class GoldEggsVo {
  id = 0;
  /** The kind, a `GOLD_EGG_TYPE`. */
  color = 0;
  isBroken = false;
  /** The hammer that smashes it, and how many of it that takes. */
  consumeTid = 0;
  consumeNum = 0;

  setData({ id, color, isBroken, breakEggItem, breakEggItemNum }: EggDataSocketVo): this {
    return Object.assign(this, {
      id: id.value,
      color: color.value,
      isBroken: isBroken.value !== 0,
      consumeTid: breakEggItem,
      consumeNum: breakEggItemNum.value,
    });
  }
}
