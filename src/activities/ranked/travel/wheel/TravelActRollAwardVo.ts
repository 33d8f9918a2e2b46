import { PropsVo } from '#items/PropsVo';
import type { TurnAwardSocketVo } from '#protocol';

/** A prize on the wheel. */
export class TravelActRollAwardVo {
  /** Its number, from 1. */
  readonly index: number;
  /** 0: it cannot be won any more. */
  readonly state: number;
  /** The first item of the prize; nothing for an empty one. */
  readonly award: PropsVo | undefined;

  constructor({ id, state, award: [first] }: TurnAwardSocketVo) {
    this.index = id.value;
    this.state = state.value;
    this.award = first && new PropsVo().setPropAwardMsgData(first);
  }
}
