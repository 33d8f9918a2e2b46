/*
 * Turns one cast into hurt entries, rolling evasion, critical hit and stun for each target and
 * raising the moments of passive skills in between. `run` walks the targets in the order given,
 * `strike` makes the entry, `roll` decides its type and damage, and `onHit` handles what follows
 * damage. The draws come from one shared seeded sequence, so a step that is moved, added or left
 * out shifts the result of those after it. Passive skills receive the entry object itself, and
 * what they change in it is what `run` returns.
 */
import { SkillCalcType } from '#generals/data/skills/SkillCalcType';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { BattleHurtSocketVo, FightHurtType } from '#protocol';
import { AttConst } from '../AttConst';
import { FightLogVo } from '../control/log/FightLogVo';
import type { AttDicVo } from '../field/AttDicVo';
import type { LivethingVo } from '../field/LivethingVo';
import { SceneManager } from '../SceneManager';
import { SkillUtil } from '../SkillUtil';
import { SimulateServerBuffManager } from './buffs/SimulateServerBuffManager';
import { word } from './logTexts';
import type { PassiveContext } from './passives/PassiveContext';
import { PassiveSkillActionType as Moment } from './passives/PassiveSkillActionType';
import { PassiveSkillUtil } from './passives/PassiveSkillUtil';
import { SimulateServerCalculatorUtil as Rules } from './SimulateServerCalculatorUtil';

const STUN_BUFF = 130;

/** What a hit request asks for, with its caster, skill and snapshot looked up. */
export interface HitRequest {
  caster: LivethingVo;
  skill: SkillVo;
  /**
   * The caster's attributes for this cast. Evasion, critical hit and damage read these and not the
   * caster's present values.
   */
  snapshot: AttDicVo;
  targetIds: readonly number[];
  probability: number;
  /** The skill's buffs are given too. */
  castBuff: boolean;
}

/** Works out one hit request, target by target. The order of its steps is the order of the seeded draws. */
export class HitCalculation {
  private readonly buffs = SimulateServerBuffManager.getInstance();
  private readonly isDefault: boolean;

  constructor(
    private readonly request: HitRequest,
    private readonly log: FightLogVo | undefined,
  ) {
    this.isDefault = SkillUtil.isDefaultSkill(request.skill.id);
  }

  /** One entry for each target that was not passed over. Nothing of them is applied yet. */
  run(): BattleHurtSocketVo[] {
    const { caster, skill, snapshot, targetIds, castBuff } = this.request;
    // A sub-skill does not raise the moment of use, but its hits still raise theirs in `onHit`.
    if (!skill.isSubSkill) {
      this.raise(caster, this.isDefault ? Moment.USE_DEFAULT_SKILL : Moment.USE_SKILL, { targetId: targetIds[0] });
    }
    this.log?.addContent(describeCaster(caster, skill));
    if (castBuff) this.buffs.checkCastBuff(skill, caster, targetIds, snapshot);
    // Stands after the cast buffs, so a skill without calculation still gives them. It returns no
    // entries and rolls for no target.
    if (skill.calcType === SkillCalcType.CALC_TYPE_NONE) return [];

    const hurts: BattleHurtSocketVo[] = [];
    for (const id of targetIds) {
      // An id without a unit is skipped before any roll, so the next target gets the draw it would
      // have had.
      const target = SceneManager.getInstance().getLivethingVo(id);
      if (!target) continue;
      // A confused caster strikes its own side too.
      if (target.isAttacker === caster.isAttacker && caster.getAtt(AttConst.STATE_CHAOS) === 0) continue;
      hurts.push(this.strike(target));
    }
    return hurts;
  }

  private strike(target: LivethingVo): BattleHurtSocketVo {
    const { log } = this;
    log?.addContent(word('targetHp', target.id, `${target.hp}/${target.hpMax}`));
    log?.addContent(word('targetShield', target.id, `${target.shield}/${target.shieldMax}`));
    const { type, damage } = this.roll(target);
    // The value is cut at what the target has left, while `relValue` keeps the full damage. With
    // 120 hit points, a shield of 30 and 540 damage, they are 150 and 540.
    const value = Math.min(damage, target.hp + target.shield);
    const hurt = BattleHurtSocketVo.of({ id: target.id, type, value, relValue: damage });
    // Asks for the rolled damage and not the cut value, so a target with nothing left still counts
    // as hit.
    if (damage > 0) this.onHit(target, hurt);
    log?.addContent(FightLogVo.SEPARATOR);
    if (damage > 0) this.raise(target, Moment.BE_ATTACK_END, { targetId: this.request.caster.id, hurt });
    return hurt;
  }

  private roll(target: LivethingVo): { type: FightHurtType; damage: number } {
    const { caster, skill, snapshot } = this.request;
    // An invincible target uses no draw, an evading one uses one, and one that takes damage uses
    // three: evasion, critical hit and stun.
    if (target.getAtt(AttConst.STATE_INVINCIBLE) !== 0) return { type: FightHurtType.IMMUNE, damage: 0 };
    if (Rules.calcEvade(skill.id, snapshot, target, this.log)) {
      this.raise(target, Moment.MISS, { targetId: caster.id });
      return { type: FightHurtType.MISS, damage: 0 };
    }
    const factor = Rules.calcCrit(skill.id, snapshot, target, this.log);
    const plain = Rules.calcDamage(skill.id, snapshot, target, this.log);
    // A critical hit whose added share is 0 also ends here and is reported as a plain hit.
    if (factor <= 0) return { type: FightHurtType.HP, damage: plain };
    const damage = Rules.withCrit(plain, factor);
    this.log?.addContent(word('critDamage', damage));
    return { type: FightHurtType.BAO_JI, damage };
  }

  /** Passive skills may change the entry; what follows them runs all the same. */
  private onHit(target: LivethingVo, hurt: BattleHurtSocketVo): void {
    const { caster, skill, snapshot, castBuff } = this.request;
    const hit = this.isDefault ? Moment.USE_DEFAULT_SKILL_AND_HIT : Moment.USE_SKILL_AND_HIT;
    this.raise(caster, hit, { targetId: target.id, hurt });
    // This probability of 0 replaces the one of the request, because `raise` spreads the context
    // last.
    this.raise(target, Moment.BE_ATTACK, { probability: 0, hurt });
    // Rolled after the passive skills of both sides, and from the live caster, so an attribute
    // they have just changed already counts.
    if (Rules.calcStun(skill.id, caster, target, this.log))
      this.buffs.addBuff(target, undefined, STUN_BUFF, 1, snapshot);
    if (castBuff) this.buffs.checkCastBuffAffterCalculator(skill, caster, target, snapshot);
  }

  private raise(unit: LivethingVo, moment: Moment, context: PassiveContext): void {
    // Most units are soldiers without any.
    if (unit.passiveSkillList.length === 0) return;
    const { skill, snapshot, probability } = this.request;
    PassiveSkillUtil.checkPassiveSkill(unit.id, moment, { skill, snapshot, probability, ...context });
  }
}

function describeCaster(caster: LivethingVo, skill: SkillVo): string {
  const side = word(caster.isAttacker ? 'attacker' : 'defender');
  const rank = word(caster.isMaster ? 'general' : 'soldier');
  return word('caster') + side + rank + word('unitAndSkill', caster.id, skill.id);
}
