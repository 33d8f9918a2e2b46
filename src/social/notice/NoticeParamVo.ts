import { PropsVo } from '#items/PropsVo';
import type { HearsayParamSocketVo } from '#protocol';

/** A typed parameter of a notice: what its text shows in the place of `{0}`, `{1}` and so on. */
export class NoticeParamVo {
  /** A `LinkType`, which says what the value holds. */
  readonly type: number;
  readonly value: string;
  readonly propsVo: PropsVo | undefined;

  constructor({ type, value, item: [item] }: HearsayParamSocketVo) {
    this.type = type.value;
    this.value = value;
    // Whoever won it, it is not in the player's bag.
    if (item) this.propsVo = Object.assign(new PropsVo().setPropBagMsgData(item), { isMySelf: false });
  }
}
