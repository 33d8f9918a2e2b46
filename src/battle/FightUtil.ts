import { AttConst } from './AttConst';
import { FightManager } from './FightManager';
import type { LivethingVo } from './field/LivethingVo';
import { SeedRandom } from './SeedRandom';
import { SkillUtil } from './SkillUtil';

/** Small rules that several parts of the battle share. */
export class FightUtil {
  /** Whether the unit may cast now. Mana and cooldown are the caller's to check. */
  static checkCanUseSkill(skillId: number, { vo }: { readonly vo: LivethingVo }): boolean {
    if (vo.isDead || !FightManager.getInstance().isFighting) return false;
    if (SkillUtil.isDefaultSkill(skillId)) return vo.getAtt(AttConst.STATE_CAN_NOT_ATTACK) === 0;
    return vo.canUseSkill || SkillUtil.isCanIgnoreControl(skillId);
  }

  /** Shuffles the list in place, with one seeded draw for each entry but the first. */
  static randomArray<T>(list: T[]): T[] {
    for (let index = list.length - 1; index > 0; index--) {
      const other = Math.floor(SeedRandom.random() * (index + 1));
      [list[index], list[other]] = [list[other], list[index]];
    }
    return list;
  }
}
