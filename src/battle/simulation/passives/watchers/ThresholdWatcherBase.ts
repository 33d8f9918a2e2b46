import { FightManager } from '../../../FightManager';
import { BuffConst } from '../../buffs/BuffConst';
import { SimulateServerBuffManager } from '../../buffs/SimulateServerBuffManager';
import { soldiersOf } from '../../sides';
import { WatcherBase } from './WatcherBase';

/** Buffs while the owner's hit points or mana are beyond a threshold. The first value is that attribute's key. */
export abstract class ThresholdWatcherBase extends WatcherBase {
  protected get conditionHolds(): boolean {
    const key = this.skillVo.damage_percent;
    const maxKey = BuffConst.getMaxKey(key);
    return maxKey !== undefined && this.isBeyond(this.owner.getAtt(key), this.owner.getAtt(maxKey));
  }

  protected abstract isBeyond(current: number, max: number): boolean;

  protected execute(): void {
    // In this order, or the soldiers would start with two stacks.
    this.watchAttributes();
    this.watchFrames();
  }

  protected override onAttChangeHandler(): void {
    this.switchBuffs(this.conditionHolds);
  }

  /** Soldiers who join later get the lasting buffs too. */
  protected override onChangeHandler(): void {
    if (!this.conditionHolds) return;
    this.fillIn(this.skillVo.attackSoliderBuff, this.owner.isAttacker);
    this.fillIn(this.skillVo.enemySoliderBuff, !this.owner.isAttacker);
  }

  private fillIn(buffIds: readonly number[], isAttacker: boolean): void {
    const buffs = SimulateServerBuffManager.getInstance();
    for (const buffId of buffIds) {
      if (!FightManager.configDataProxy.getBuffConfigVo(buffId)?.isLasting) continue;
      for (const soldier of soldiersOf(isAttacker)) {
        if (!buffs.getExecuteBuffVo(soldier.id, buffId)) this.addBuff(soldier, buffId);
      }
    }
  }
}
