import { PropsVo } from '#items/PropsVo';
import type { MapTargetInfoSocketVo, ReceiveState } from '#protocol';

/** A milestone of the campaign: a city to take, and what that earns. */
export class ConquerTargetInfoVo {
  readonly id: number;
  readonly cityId: number;
  readonly awardList: readonly PropsVo[];
  /** Templates. */
  readonly awardGeneral: readonly number[];
  readonly state: ReceiveState;

  constructor(info: MapTargetInfoSocketVo) {
    this.id = info.id.value;
    this.cityId = info.cityId.value;
    this.awardList = PropsVo.fromAwards(info.awardList);
    this.awardGeneral = [...info.awardGeneral];
    this.state = info.state.value as ReceiveState;
  }
}
