import { type KaifuSevenDaySocketVo, ReceiveState, SevenTargetState } from '#protocol';

const STATES: Partial<Record<number, ReceiveState>> = {
  [SevenTargetState.CanReceive]: ReceiveState.CanReceive,
  [SevenTargetState.UnReceive]: ReceiveState.UnReceive,
  [SevenTargetState.HasReceive]: ReceiveState.HasReceive,
};

/** How far the player is with a target. */
export class SevenTargetVo {
  id = 0;
  count = 0;
  /** None for a number that the client does not know. */
  state: ReceiveState | undefined;

  parseData({ id, count, state }: KaifuSevenDaySocketVo): this {
    return Object.assign(this, { id: id.value, count, state: STATES[state.value] });
  }
}
