import type { SkillVo } from '#generals/data/skills/SkillVo';
import { MarshalMasterAI } from './MarshalMasterAI';
import { cast, chooseSkill, SkillOrder } from './skillChoice';

const MANA_EXPRESSION = 4031;
/** The enemy must have more than this many times his own mana. */
const MANA_LEAD = 1.3;

/** A commander who keeps his mana skill until the enemy general has clearly more mana than he. */
export class SunquanMasterAI extends MarshalMasterAI {
  override tryToUseSkill(): boolean {
    const habits = { passesOwnCooldowns: true, isPointless: (skill: SkillVo) => this.isPointless(skill) };
    return cast(this.gLivething, chooseSkill(this.gLivething, SkillOrder.DEAREST_FIRST, habits));
  }

  private isPointless(skill: SkillVo): boolean {
    if (skill.expression_id !== MANA_EXPRESSION) return false;
    this.setTarget();
    return MANA_LEAD * this.gLivething.vo.mp >= (this.target?.vo.mp ?? 0);
  }
}
