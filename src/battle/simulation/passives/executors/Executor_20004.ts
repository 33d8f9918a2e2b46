/*
 * Voids a blow that would use up the owner's hit points and shield, by rewriting the context's
 * shared `hurt` in place; the battle's records hold it to one success.
 */
import { FightHurtType } from '#protocol';
import { SeedRandom } from '../../../SeedRandom';
import { SimulateSeverFightManager } from '../../SimulateSeverFightManager';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

const CHANCE = 0.1;
const MASTER_BUFF = 124;

/** The Black Tortoise set: once in a battle it may turn a killing blow aside. */
export class Executor_20004 extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.BE_ATTACK];

  protected execute(): void {
    const { owner, skillId } = this;
    const { hurt } = this.context;
    const records = SimulateSeverFightManager.getInstance();
    // The draw comes after these tests, so a blow that would not kill takes nothing from the
    // seeded sequence. A blow equal to hit points plus shield counts as killing.
    if (!hurt || hurt.value < owner.hp + owner.shield || records.hasUseOncePassiveSkill(skillId, owner.id)) return;
    if (SeedRandom.random() > CHANCE) return;
    hurt.type.value = FightHurtType.IMMUNE;
    hurt.value = 0;
    this.addBuff(owner, MASTER_BUFF);
    this.writeLog(() => ['玄武套装效果']);
    // Recorded only on success: a failed draw leaves the skill ready for the next killing blow.
    records.useOncePassiveSkill(skillId, owner.id);
  }
}
