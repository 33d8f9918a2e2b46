import type { SkillVo } from '#generals/data/skills/SkillVo';
import { BattleHurtSocketVo, FightHurtType } from '#protocol';
import { AttConst } from '../../AttConst';
import { FightLogType } from '../../control/log/FightLogType';
import { raiseLog, startLog } from '../../control/log/fightLog';
import { FightConst } from '../../FightConst';
import type { LivethingVo } from '../../field/LivethingVo';
import { SceneManager } from '../../SceneManager';
import { BuffConst } from '../buffs/BuffConst';
import { enemyBuffsOf, SimulateServerBuffManager } from '../buffs/SimulateServerBuffManager';
import { attrOf, flyHurt, publishAtts, sendAtt } from '../localMessages';
import { SimulateSeverFightManager } from '../SimulateSeverFightManager';
import { generalOf, soldiersOf } from '../sides';
import { TimeOutExecutor } from '../TimeOutExecutor';
import type { PassiveContext } from './PassiveContext';
import { PassiveSkillActionType } from './PassiveSkillActionType';
import { PassiveSkillManager } from './PassiveSkillManager';
import { PassiveSkillUtil } from './PassiveSkillUtil';

/** One firing of one passive skill, with what all of them can do: buffs, extra damage, healing and mana. */
export abstract class BasePassiveSkillExecutor extends TimeOutExecutor {
  /** The passive skill. Its three `damage_percent` values mean something else to each executor. */
  skillVo!: SkillVo;
  protected owner!: LivethingVo;
  protected moment: PassiveSkillActionType | undefined;
  protected target: LivethingVo | undefined;
  protected context: PassiveContext = {};
  /** A watcher lives on until the battle ends; the others end with `execute`. */
  protected readonly isWatcher: boolean = false;

  /** Ends every executor that is still alive, the youngest first. */
  static disposAll(): void {
    for (const executor of [...PassiveSkillManager.getInstance().living].reverse()) executor.reset();
  }

  get skillId(): number {
    return this.skillVo.id;
  }

  /** What it adds to the multiplier of its owner's cast. */
  get multipe(): number {
    return 0;
  }

  /** The request's chance, from 0 to 1. Not a number where the moment has none, so that every test of it fails. */
  protected get chance(): number {
    return (this.context.probability ?? Number.NaN) / FightConst.PROBABILITY_SCALE;
  }

  /** Acts at once, if a moment is given. */
  create(
    skill: SkillVo,
    owner: LivethingVo,
    moment?: PassiveSkillActionType,
    target?: LivethingVo,
    context: PassiveContext = {},
  ): void {
    this.skillVo = skill;
    this.owner = owner;
    this.moment = moment;
    this.target = target;
    this.context = context;
    PassiveSkillManager.getInstance().living.add(this);
    if (moment === undefined) return;
    this.execute();
    if (!this.isWatcher) this.reset();
  }

  override reset(): void {
    super.reset();
    PassiveSkillManager.getInstance().living.delete(this);
  }

  protected abstract execute(): void;

  /** Counts one use by the owner, for all its passive skills of this kind; false once it has had `limit`. */
  protected countUse(limit: number): boolean {
    return SimulateSeverFightManager.getInstance().countUse(this.skillVo.expression_id, this.owner.id, limit);
  }

  protected addBuff(unit: LivethingVo, buffId: number, count = 1): void {
    const { hasStudyLv } = this.skillVo;
    SimulateServerBuffManager.getInstance().addBuff(unit, undefined, buffId, hasStudyLv, this.context.snapshot, count);
  }

  protected removeBuff(unit: LivethingVo, buffId: number): void {
    SimulateServerBuffManager.getInstance().disposeBuff(unit, buffId);
  }

  protected addTargetBuff(): void {
    const { target } = this;
    if (target) for (const buffId of enemyBuffsOf(this.skillVo, target)) this.addBuff(target, buffId);
  }

  /** Gives all the skill's buffs, to both sides. */
  protected executeAddBuff(count = 1): void {
    this.forAllBuffs((unit, buffId) => this.addBuff(unit, buffId, count));
  }

  protected executeRemoveBuff(): void {
    this.forAllBuffs((unit, buffId) => this.removeBuff(unit, buffId));
  }

  /** Extra damage to the target, which its own passive skills may lower. */
  protected makeHurt(damage: number): void {
    const { target } = this;
    if (!target) return;
    const hurt = BattleHurtSocketVo.of({ id: target.id, type: FightHurtType.HP, value: damage, relValue: damage });
    const context = { targetId: this.owner.id, skill: this.skillVo, probability: 0, hurt };
    PassiveSkillUtil.checkPassiveSkill(target.id, PassiveSkillActionType.BE_ATTACK, context);
    this.caleMakeHurt(hurt.value, target);
  }

  /** Damage that no passive skill hears of. The shield takes it first. */
  protected caleMakeHurt(damage: number, unit: LivethingVo): void {
    if (unit.isMaster) flyHurt(unit.id, FightHurtType.HP, damage);
    const rest = unit.spendShield(damage);
    sendAtt(unit.id, AttConst.ATTR_HP_NOW, Math.max(unit.hp - rest, 0));
  }

  /** Lowers hit points as a plain update does: a shield holds back its worth and is not spent. */
  protected lowerHp(unit: LivethingVo, amount: number): void {
    publishAtts(unit.id, [attrOf(AttConst.ATTR_HP_NOW, unit.hp - amount)]);
  }

  protected addHp(amount: number): void {
    this.addHpFor(this.owner.id, amount);
  }

  protected addHpFor(unitId: number, amount: number): void {
    const unit = SceneManager.getInstance().getLivethingVo(unitId);
    if (!unit) return;
    const healed = BuffConst.getDebuffEffectValue(unit, AttConst.ATTR_HP_NOW, amount);
    flyHurt(unitId, FightHurtType.ADD_HP, healed);
    sendAtt(unitId, AttConst.ATTR_HP_NOW, Math.min(unit.hp + healed, unit.hpMax));
  }

  protected addMp(amount: number): void {
    this.addMpFor(this.owner.id, amount);
  }

  /** No state blocks it. */
  protected addMpFor(unitId: number, amount: number): void {
    const unit = SceneManager.getInstance().getLivethingVo(unitId);
    if (!unit) return;
    flyHurt(unitId, FightHurtType.ADD_MP, amount);
    sendAtt(unitId, AttConst.ATTR_MP_NOW, Math.min(unit.mp + amount, unit.mpMax));
  }

  /** Logs that the skill fired. The first of the lines names the skill and follows the owner. */
  protected writeLog(lines: () => string[]): void {
    const log = startLog(FightLogType.SKILL);
    if (!log) return;
    const { isAttacker, isMaster, id } = this.owner;
    const [skill, ...rest] = lines();
    log.addContent(
      `攻击者:${isAttacker ? '左方' : '右方'}-${isMaster ? '武将' : '小兵'} 攻击者ID:${id} 触发被动技能:${skill}`,
    );
    for (const line of rest) log.addContent(line);
    raiseLog(log);
  }

  protected logDamage(before: number, after: number, note = ''): void {
    this.writeLog(() => [`${this.skillId}${note} 原始伤害：${before} 最终伤害：${after}`]);
  }

  /** A soldier's passive skill reaches only the soldier itself. */
  private forAllBuffs(act: (unit: LivethingVo, buffId: number) => void): void {
    const { owner, skillVo } = this;
    const forEach = (buffIds: readonly number[], units: readonly (LivethingVo | undefined)[]) => {
      for (const buffId of buffIds) for (const unit of units) if (unit) act(unit, buffId);
    };
    if (!owner.isMaster) {
      forEach(skillVo.attackSoliderBuff, [owner]);
      return;
    }
    forEach(skillVo.attackMasterBuff, [owner]);
    forEach(skillVo.attackSoliderBuff, soldiersOf(owner.isAttacker));
    forEach(skillVo.enemyMasterBuff, [generalOf(!owner.isAttacker)]);
    forEach(skillVo.enemySoliderBuff, soldiersOf(!owner.isAttacker));
  }
}
