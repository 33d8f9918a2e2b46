import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { SkillCalcType } from '#generals/data/skills/SkillCalcType';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import type { AttrIntSocketVo } from '#protocol';
import { AttConst } from '../../AttConst';
import { FightManager } from '../../FightManager';
import type { AttDicVo } from '../../field/AttDicVo';
import type { LivethingVo } from '../../field/LivethingVo';
import { fractionOf, WHOLE } from '../../rates';
import { SceneManager } from '../../SceneManager';
import { SeedRandom } from '../../SeedRandom';
import { BaseExecuteBuffVo, type BuffSource } from './BaseExecuteBuffVo';
import type { BuffConfigVo } from './BuffConfigVo';
import { BuffThingVo } from './BuffThingVo';
import { BuffExecuteType, BuffType } from './BuffType';
import { SoldierChangeBuffVo } from './SoldierChangeBuffVo';

const COUNTS_SOLDIERS: readonly number[] = [BuffExecuteType.SOLDIER_DEAD, BuffExecuteType.CHANGE_SOLDIER_COUNT];

/** The skill's buffs for an enemy of that rank. */
export const enemyBuffsOf = (skill: SkillVo, enemy: LivethingVo) =>
  enemy.isMaster ? skill.enemyMasterBuff : skill.enemySoliderBuff;

/** The local battle server's keeper of buffs: it decides whether a buff takes, and holds those that run. */
export class SimulateServerBuffManager extends Emitter {
  /** A buff was put on a unit, or stacked. */
  static readonly ADD_BUFF = eventType<BaseExecuteBuffVo>('ADD_BUFF');
  static readonly REMOVE_BUFF = eventType<BaseExecuteBuffVo>('REMOVE_BUFF');
  /** A buff wants these values set on the unit, at once. */
  static readonly ATTR_UPDATE = eventType<{ id: number; attr: AttrIntSocketVo[] }>('ATTR_UPDATE');

  /** By unit id. */
  private readonly holders = new Map<number, BuffThingVo>();

  static getInstance(): SimulateServerBuffManager {
    return singleton(SimulateServerBuffManager);
  }

  /** Gives a buff that no cast skill gives. Without a caster the target counts as caster. */
  addBuff(
    target: LivethingVo,
    caster: LivethingVo | undefined,
    buffId: number,
    level: number,
    snapshot?: AttDicVo,
    count = 1,
  ): void {
    this.give(target, buffId, { caster: caster ?? target, level, snapshot }, count);
  }

  disposeBuff(target: LivethingVo, buffId: number): void {
    this.getExecuteBuffVo(target.id, buffId)?.dispose();
  }

  getExecuteBuffVo(unitId: number, buffId: number): BaseExecuteBuffVo | undefined {
    const buff = this.holders.get(unitId)?.buffs.get(buffId);
    return buff?.hasDispose ? undefined : buff;
  }

  /** When a skill starts. */
  checkUseSkillBuff(skill: SkillVo, caster: LivethingVo, snapshot: AttDicVo): void {
    this.giveBySkill(caster, skill.attackStartBuff, skill, caster, snapshot);
  }

  /** When a skill reaches its targets. Enemies get theirs here only from a skill that strikes nobody. */
  checkCastBuff(skill: SkillVo, caster: LivethingVo, targetIds: readonly number[], snapshot: AttDicVo): void {
    const give = (unit: LivethingVo, ids: readonly number[]) => this.giveBySkill(unit, ids, skill, caster, snapshot);
    give(caster, caster.isMaster ? skill.attackMasterBuff : skill.attackSoliderBuff);
    for (const id of new Set(targetIds)) {
      const unit = SceneManager.getInstance().getLivethingVo(id);
      if (!unit) continue;
      if (unit.isAttacker === caster.isAttacker) {
        if (caster.isMaster && !unit.isMaster) give(unit, skill.attackSoliderBuff);
      } else if (skill.calcType === SkillCalcType.CALC_TYPE_NONE) give(unit, enemyBuffsOf(skill, unit));
    }
  }

  /** When a hit has done damage. */
  checkCastBuffAffterCalculator(skill: SkillVo, caster: LivethingVo, target: LivethingVo, snapshot: AttDicVo): void {
    this.giveBySkill(target, enemyBuffsOf(skill, target), skill, caster, snapshot);
  }

  /** Drops all buffs without undoing them: the report still reads the generals' values. */
  reset(): void {
    for (const holder of this.holders.values()) holder.drop();
    this.holders.clear();
  }

  private giveBySkill(
    target: LivethingVo,
    buffIds: readonly number[],
    skill: SkillVo,
    caster: LivethingVo,
    snapshot: AttDicVo,
  ): void {
    for (const buffId of buffIds) this.give(target, buffId, { caster, level: skill.hasStudyLv, skill, snapshot }, 1);
  }

  private give(target: LivethingVo, buffId: number, source: BuffSource, count: number): void {
    const config = FightManager.configDataProxy.getBuffConfigVo(buffId);
    if (!config || target.isDead || !takes(config, source.level || 1, target)) return;
    const running = this.getExecuteBuffVo(target.id, buffId);
    if (running) {
      running.add(count);
      if (!running.hasDispose) this.emit(SimulateServerBuffManager.ADD_BUFF, running);
      return;
    }
    const holder = this.holderOf(target);
    const Buff = COUNTS_SOLDIERS.includes(config.executeType) ? SoldierChangeBuffVo : BaseExecuteBuffVo;
    const buff = new Buff(holder, config, source, count);
    holder.buffs.set(buffId, buff);
    this.emit(SimulateServerBuffManager.ADD_BUFF, buff);
    buff.start();
  }

  private holderOf(unit: LivethingVo): BuffThingVo {
    const known = this.holders.get(unit.id);
    if (known) return known;
    const holder = new BuffThingVo(unit, {
      update: (attr) => this.emit(SimulateServerBuffManager.ATTR_UPDATE, { id: unit.id, attr: [attr] }),
      removed: (buff) => this.emit(SimulateServerBuffManager.REMOVE_BUFF, buff),
    });
    this.holders.set(unit.id, holder);
    return holder;
  }
}

/** Draws only for a buff that is not certain. */
function takes(config: BuffConfigVo, level: number, target: LivethingVo): boolean {
  if (config.type === BuffType.TYPE_DEBUFF && target.getAtt(AttConst.STATE_NO_DEBUFF) !== 0) return false;
  const resist = config.resistance === 0 ? 0 : target.getAtt(AttConst.ATTR_CONTROL_RESIST);
  const chance = config.getEffectiveProbability(level) - resist;
  return chance >= WHOLE || SeedRandom.random() < fractionOf(chance);
}
