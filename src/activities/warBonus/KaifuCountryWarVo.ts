import type { PropsVo } from '#items/PropsVo';
import { type KaifuWarCfgSocketVo, type KaifuWarStateSocketVo, ReceiveState } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** A task of the country war's bonus activity: so many kills for an award. */
export class KaifuCountryWarVo {
  id = 0;
  num = 0;
  /** As the operator wrote it. */
  title = '';
  awardList: readonly PropsVo[] = [];
  /** 1 once it is claimed. */
  state = 0;
  killNum = 0;

  /** What a claim button goes by. */
  get receiveState(): ReceiveState {
    if (this.state !== 0) return ReceiveState.HasReceive;
    return this.killNum >= this.num ? ReceiveState.CanReceive : ReceiveState.UnReceive;
  }

  parseData({ id, num, title, award }: KaifuWarCfgSocketVo): this {
    return Object.assign(this, { id: id.value, num, title, awardList: AwardUtil.fromMessage(award) });
  }

  updateData({ state, num }: KaifuWarStateSocketVo): void {
    this.state = state.value;
    this.killNum = num;
  }

  /** The unclaimed first, the nearest to its target at the top. */
  static compare(a: KaifuCountryWarVo, b: KaifuCountryWarVo): number {
    const nearness = a.state === 0 ? a.num - a.killNum - (b.num - b.killNum) : 0;
    return a.state - b.state || nearness || a.id - b.id;
  }
}
