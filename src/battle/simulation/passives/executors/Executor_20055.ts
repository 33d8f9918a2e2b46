import { shareOf } from '../../../rates';
import { soldiersOf } from '../../sides';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

/** The soldiers bear part of a blow. Values: their share, and the share that is lost when the side has none. */
export class Executor_20055 extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.BE_ATTACK];

  protected execute(): void {
    const { skillVo } = this;
    const { hurt } = this.context;
    if (!hurt) return;
    const blow = hurt.relValue || hurt.value;
    const soldiers = soldiersOf(this.owner.isAttacker);
    const share = Math.ceil(shareOf(blow, soldiers.length > 0 ? skillVo.damage_percent : skillVo.damage_percent_2));
    hurt.value = Math.max(Math.ceil(blow - share), 0);
    // The fallen count in the division, and their part is lost.
    const each = Math.ceil(share / soldiers.length);
    for (const soldier of [...soldiers].reverse()) if (!soldier.isDead) this.lowerHp(soldier, each);
    this.logDamage(blow, hurt.value);
  }
}
