import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { AttConst } from '../AttConst';
import { FightManager } from '../FightManager';
import type { LivethingVo } from '../field/LivethingVo';
import { raisedBy } from '../rates';
import { SkillUtil } from '../SkillUtil';
import { generalOf } from '../simulation/sides';
import { battleStep } from './battleTime';
import { FightRenderTimer } from './FightRenderTimer';

const MOST_REDUCTION = 7000;

interface SideCooldowns {
  /** The general's skills but the default attack, by rising id. */
  skillIds: number[];
  /** Ms left by skill id; a skill that never started has no entry. */
  left: Map<number, number>;
}

function sideOf(general?: LivethingVo): SideCooldowns {
  const skillIds = general?.skillList.map(({ id }) => id).filter((id) => !SkillUtil.isDefaultSkill(id)) ?? [];
  return { skillIds: skillIds.sort((a, b) => a - b), left: new Map() };
}

/** The cooldowns of a battle: those of each side's general's skills, and each unit's own. */
export class CDManager extends Emitter {
  /** In place of a skill id: every skill of the side. */
  static readonly ALL_SKILLS = -1;

  /** Cooldowns of a side were started or cleared; true for the attacker's. */
  static readonly CHANGE_CD = eventType<boolean>('CHANGE_CD');
  /** A cooldown of the unit with this id was started. */
  static readonly CHANGE_SINGLE_CD = eventType<number>('CHANGE_SINGLE_CD');
  /** A side's cooldown ran out. During the event it still reads its last value. */
  static readonly CD_FINISH = eventType<{ isAttacker: boolean; id: number }>('CD_FINISH');

  private attack = sideOf();
  private defense = sideOf();
  /** Ms left by unit id and skill id. */
  private readonly singles = new Map<number, Map<number, number>>();

  static getInstance(): CDManager {
    return singleton(CDManager);
  }

  setMasterSkill(attacker: LivethingVo | undefined, defender: LivethingVo | undefined): void {
    this.attack = sideOf(attacker);
    this.defense = sideOf(defender);
    FightRenderTimer.add(1, 0, this, this.step);
  }

  /** Starts the skill's cooldown, and with it those of all skills that have none of their own. */
  startCd(isAttacker: boolean, skillId: number): void {
    const { skillIds, left } = this.side(isAttacker);
    for (const id of skillIds) {
      const row = FightManager.configDataProxy.getSkillConfigVo(id);
      if (!row) continue;
      const restarts = skillId === CDManager.ALL_SKILLS || skillId === id || !row.isSingeCD;
      if (restarts) left.set(id, this.getFullCdTime(id, isAttacker));
    }
    this.emit(CDManager.CHANGE_CD, isAttacker);
  }

  clearCD(isAttacker: boolean, skillId: number = CDManager.ALL_SKILLS): void {
    const { skillIds, left } = this.side(isAttacker);
    for (const id of skillIds) if (skillId === CDManager.ALL_SKILLS || skillId === id) left.set(id, 0);
    this.emit(CDManager.CHANGE_CD, isAttacker);
  }

  /** A cooldown that this takes to its end raises no `CD_FINISH`. */
  cutCD(isAttacker: boolean, skillId: number, ms: number): void {
    const { left } = this.side(isAttacker);
    const time = left.get(skillId);
    if (time !== undefined) left.set(skillId, time - ms);
  }

  getOddCdTime(skillId: number, isAttacker = true): number | undefined {
    return this.side(isAttacker).left.get(skillId);
  }

  /** What a cooldown of the skill would take if it started now. */
  getFullCdTime(skillId: number, isAttacker: boolean): number {
    return raisedBy(FightManager.configDataProxy.getSkillConfigVo(skillId)?.cd ?? 0, -reductionOf(isAttacker));
  }

  isCDing(isAttacker: boolean, skillId: number): boolean {
    return (this.getOddCdTime(skillId, isAttacker) ?? 0) > 0;
  }

  startSingleSkillCD(unitId: number, skillId: number, ms: number): void {
    this.singles.set(unitId, (this.singles.get(unitId) ?? new Map<number, number>()).set(skillId, ms));
    this.emit(CDManager.CHANGE_SINGLE_CD, unitId);
  }

  getSingleOddCdTime(unitId: number, skillId: number): number {
    return this.singles.get(unitId)?.get(skillId) ?? 0;
  }

  singleSkillIsCDing(unitId: number, skillId: number): boolean {
    return this.getSingleOddCdTime(unitId, skillId) > 0;
  }

  reset(): void {
    this.attack = sideOf();
    this.defense = sideOf();
    this.singles.clear();
    FightRenderTimer.remove(this, this.step);
  }

  private side(isAttacker: boolean): SideCooldowns {
    return isAttacker ? this.attack : this.defense;
  }

  private step(): void {
    const elapsed = battleStep();
    this.stepSide(true, elapsed);
    this.stepSide(false, elapsed);
    for (const [unitId, left] of this.singles) {
      for (const [id, time] of left) {
        if (time > elapsed) left.set(id, time - elapsed);
        else left.delete(id);
      }
      if (left.size === 0) this.singles.delete(unitId);
    }
  }

  private stepSide(isAttacker: boolean, elapsed: number): void {
    const { skillIds, left } = this.side(isAttacker);
    for (const id of skillIds) {
      const time = left.get(id);
      if (time === undefined) continue;
      if (time > 0 && time <= elapsed) this.emit(CDManager.CD_FINISH, { isAttacker, id });
      // A listener may have started it anew.
      if (left.get(id) === time) left.set(id, Math.max(time - elapsed, 0));
    }
  }
}

/** Below 0 the cooldowns grow. */
function reductionOf(isAttacker: boolean): number {
  const general = generalOf(isAttacker);
  if (!general) return 0;
  const reduction = general.getAtt(AttConst.ATTR_CD_DEC) - general.getAtt(AttConst.ATTR_CD_ADD_DEC);
  return Math.min(reduction, MOST_REDUCTION);
}
