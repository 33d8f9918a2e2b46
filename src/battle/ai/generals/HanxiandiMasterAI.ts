import type { SkillVo } from '#generals/data/skills/SkillVo';
import { IntellectMasterAI } from './IntellectMasterAI';
import { cast, chooseSkill, SkillOrder } from './skillChoice';

/** By expression, the passive skills that show that such a skill is still at work. */
const LENT_PASSIVES: Record<number, readonly number[] | undefined> = { 4027: [50006], 4028: [50007, 50008] };

/** A scholar who does not cast a skill again while the passive skill that it lends him lasts. */
export class HanxiandiMasterAI extends IntellectMasterAI {
  override tryToUseSkill(): boolean {
    const body = this.gLivething;
    const isPointless = (skill: SkillVo) =>
      body.vo.passiveSkillList.some(({ id }) => LENT_PASSIVES[skill.expression_id]?.includes(id));
    return cast(body, chooseSkill(body, SkillOrder.DEAREST_FIRST, { passesOwnCooldowns: true, isPointless }));
  }
}
