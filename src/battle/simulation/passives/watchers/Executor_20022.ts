import { FightManager } from '../../../FightManager';
import { fractionOf } from '../../../rates';
import { SeedRandom } from '../../../SeedRandom';
import { soldierCountOf } from '../../sides';
import { WatcherBase } from './WatcherBase';

/** A stack of buffs for each fallen enemy soldier. Values: the chance in each tick, and the cap at which it stops. */
export class Executor_20022 extends WatcherBase {
  /** Counts towards the cap. */
  private exCount = 0;
  private lastCount = 0;

  protected execute(): void {
    this.lastCount = soldierCountOf(!this.owner.isAttacker);
    this.watchFrames();
  }

  protected override onChangeHandler(): void {
    const { damage_percent: chance, damage_percent_2: cap, attackMasterBuff, hasStudyLv } = this.skillVo;
    if (this.exCount >= cap || SeedRandom.random() > fractionOf(chance)) return;
    const count = soldierCountOf(!this.owner.isAttacker);
    if (count < this.lastCount) {
      this.executeAddBuff(this.lastCount - count);
      const buff = FightManager.configDataProxy.getBuffConfigVo(attackMasterBuff[0]);
      if (buff) this.exCount += buff.effectAttValue + buff.lv_effectAttValue * hasStudyLv;
    }
    this.lastCount = count;
  }
}
