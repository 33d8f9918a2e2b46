/*
 * Both kinds of cooldown end up in CDManager: one is kept per unit and skill and shortens with
 * attack speed, the other is kept per side and skill at its configured length. playAttack settles
 * cost and cooldown before anything plays, and nothing about a cast is stored here.
 */
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { AttConst } from '../AttConst';
import { FightManager } from '../FightManager';
import { FightUtil } from '../FightUtil';
import type { Livething } from '../field/Livething';
import type { LivethingVo } from '../field/LivethingVo';
import { FightPlayerUtil } from '../players/FightPlayerUtil';
import { fractionOf } from '../rates';
import { SkillUtil } from '../SkillUtil';
import { SimulateServerFightController } from '../simulation/SimulateServerFightController';
import { CDManager } from './CDManager';

/** A tenth of the normal attack speed, so that a cooldown always ends. */
const LEAST_ATTACK_SPEED = 1000;

/** Starts casts: asks whether the unit may, takes the mana, starts the cooldown and lets the skill's player play. */
export class FightCasts {
  private readonly manager = FightManager.getInstance();
  private readonly cooldowns = CDManager.getInstance();

  playAttack(caster: Livething, skill: SkillVo, target?: Livething, cameraKey?: object, force = false): void {
    if (!force && !FightUtil.checkCanUseSkill(skill.id, caster)) return;
    const { vo } = caster;
    // The player may be undefined; the cost is still taken and the cooldown still starts. `force`
    // skips the check above, but neither of those.
    const player = FightPlayerUtil.getAttackPlayer(caster, skill, target, cameraKey, force);
    SimulateServerFightController.getInstance().calcCost(skill.id, vo);
    this.startCooldown(vo, skill.id);
    player?.play();
  }

  private startCooldown(vo: LivethingVo, skillId: number): void {
    const cd = this.manager.configDataProxy.getSkillConfigVo(skillId)?.cd ?? 0;
    if (!vo.isMaster || SkillUtil.isDefaultSkill(skillId)) {
      // The floor also keeps a speed of zero from making the division infinite. At the floor a
      // cooldown lasts ten times as long as at normal speed.
      const speed = fractionOf(Math.max(vo.getAtt(AttConst.ATTR_ATT_SPEED), LEAST_ATTACK_SPEED));
      this.cooldowns.startSingleSkillCD(vo.id, skillId, cd / speed);
    } else if (cd !== 0) this.cooldowns.startCd(vo.isAttacker, skillId);
  }
}
