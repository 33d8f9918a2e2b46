import type { Point } from '#engine';
import type { M_SEE_SKILL } from '#protocol';
import { FightHurtVo } from './FightHurtVo';

/** The hurts that the local battle server decided for one strike of a cast. */
export class FightSkillVo {
  constructor(
    readonly attackerId: number,
    readonly skillId: number,
    readonly attackRealPixelPos: Point,
    readonly hurtList: readonly FightHurtVo[],
  ) {}

  static of({ id, skill, posX, posY, skillHurtList }: M_SEE_SKILL): FightSkillVo {
    return new FightSkillVo(id, skill, { x: posX, y: posY }, skillHurtList.map(FightHurtVo.of));
  }
}
