import { FightConfigManager } from '../../FightConfigManager';
import { BuffConfigVo } from './BuffConfigVo';

/** A buff as the screen knows it: its row, and how it stood when it was last given. */
export class BuffVo extends BuffConfigVo {
  /** Ms left. */
  oddTime = 0;
  /** The caster's unit id. */
  src = 0;
  /** Stacks. */
  addNum = 1;

  setBaseData(buffId: number): void {
    Object.assign(this, FightConfigManager.getInstance().getBuffConfigVo(buffId), { id: buffId });
  }
}
