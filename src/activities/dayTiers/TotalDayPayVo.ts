import type { PropsVo } from '#items/PropsVo';
import { type PayDayAccInfoSocketVo, ReceiveState } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

/** By the server's codes. A code that is none of them is as good as unmet. */
const STATES: readonly (ReceiveState | undefined)[] = [
  ReceiveState.UnReceive,
  ReceiveState.CanReceive,
  ReceiveState.HasReceive,
];

/** A tier of the recharge days. */
export class TotalDayPayVo {
  readonly id: number;
  readonly targetDay: number;
  /** As the server says: the days reached do not decide it. */
  readonly state: ReceiveState;
  readonly awardList: readonly PropsVo[];

  constructor({ id, targetDay, state, award }: PayDayAccInfoSocketVo) {
    this.id = id.value;
    this.targetDay = targetDay.value;
    this.state = STATES[state.value] ?? ReceiveState.UnReceive;
    this.awardList = AwardUtil.fromMessage(award);
  }
}
