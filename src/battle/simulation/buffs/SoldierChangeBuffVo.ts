import { shareOf } from '../../rates';
import { soldierCountOf } from '../sides';
import { BaseExecuteBuffVo } from './BaseExecuteBuffVo';
import { BuffConst } from './BuffConst';
import { BuffEffectValue_TYPE } from './BuffType';

/** A buff that applies once for every soldier that its unit's side loses, up to its row's most stacks. */
export class SoldierChangeBuffVo extends BaseExecuteBuffVo {
  /** The most soldiers that the side has had meanwhile. */
  private lastCount = soldierCountOf(this.targetVo.isAttacker);
  /** The applications in force. */
  private deadCount = 0;

  /** What the restack takes off is applied again, for the losses so far. */
  override add(count = 1): void {
    if (!BuffConst.isNoResetAtt(this.configVo.effectAttType)) this.deadCount = 0;
    super.add(count);
  }

  protected override execute(): void {
    this.countLosses();
  }

  protected override convertAttrValue(): number {
    const { effectAttType, effectAttValueType } = this.configVo;
    if (effectAttValueType === BuffEffectValue_TYPE.FIXED) return this.signedValue;
    return shareOf(this.buffThingVo.getAtt(effectAttType), this.signedValue);
  }

  protected override step(elapsed: number): void {
    super.step(elapsed);
    if (!this.hasDispose) this.countLosses();
  }

  private countLosses(): void {
    const count = soldierCountOf(this.targetVo.isAttacker);
    if (count > this.lastCount) {
      this.lastCount = count;
      return;
    }
    const losses = Math.min(this.lastCount - count, this.configVo.maxAddNum);
    const due = losses - this.deadCount;
    this.deadCount = losses;
    for (let done = 0; done < due && !this.hasDispose; done++) this.applyOnce();
  }
}
