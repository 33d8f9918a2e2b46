import type { SkillVo } from '#generals/data/skills/SkillVo';
import type { AttrIntSocketVo } from '#protocol';
import { TimeUtil } from '#ui/util/TimeUtil';
import { AttConst } from '../../AttConst';
import { battleStep } from '../../control/battleTime';
import { FightRenderTimer } from '../../control/FightRenderTimer';
import { FightLogType } from '../../control/log/FightLogType';
import { FightLogVo } from '../../control/log/FightLogVo';
import { raiseLog, startLog } from '../../control/log/fightLog';
import { FightManager } from '../../FightManager';
import type { AttDicVo } from '../../field/AttDicVo';
import type { LivethingVo } from '../../field/LivethingVo';
import { shareOf } from '../../rates';
import { SkillUtil } from '../../SkillUtil';
import { attrOf } from '../localMessages';
import { word } from '../logTexts';
import { PassiveSkillActionType as Moment } from '../passives/PassiveSkillActionType';
import { PassiveSkillUtil } from '../passives/PassiveSkillUtil';
import type { BuffConfigVo } from './BuffConfigVo';
import { BuffConst } from './BuffConst';
import type { BuffThingVo } from './BuffThingVo';
import { BuffEffectType, BuffEffectValue_TYPE, BuffExecuteType } from './BuffType';

/** Who gave a buff, and with what. */
export interface BuffSource {
  caster: LivethingVo;
  level: number;
  /** None for the buffs of passive skills, stuns and formations: those raise no moment. */
  skill?: SkillVo;
  snapshot?: AttDicVo;
}

/** One buff running on one unit: it applies its effect, counts its time down, and takes off what it gave. */
export class BaseExecuteBuffVo {
  /** Ms left. */
  oddTime: number;
  /** Stacks. */
  addNum: number;
  /** All that it has changed its attribute by. */
  changeAttrValue = 0;
  /** Of a shield: what it still absorbs. */
  overAttrValue = 0;
  /** It is taking its effect off. */
  isRestIng = false;
  hasDispose = false;

  /** Ms until a buff on current hit points or mana applies again. */
  private damageCd: number;
  /** What a buff on a maximum has moved the current value by. */
  private movedCurrent = 0;
  /** Given in this tick, perhaps by the very blow that is about to land. */
  private isFresh = true;

  constructor(
    protected readonly buffThingVo: BuffThingVo,
    readonly configVo: BuffConfigVo,
    private readonly source: BuffSource,
    count = 1,
  ) {
    this.oddTime = configVo.time;
    this.damageCd = configVo.damageCd;
    this.addNum = this.capStacks(count);
  }

  get id(): number {
    return this.configVo.id;
  }

  get targetVo(): LivethingVo {
    return this.buffThingVo.selfVo;
  }

  get casterVo(): LivethingVo {
    return this.source.caster;
  }

  get buffLv(): number {
    return this.source.level || 1;
  }

  /** The value of its level, negative where it takes away. */
  protected get signedValue(): number {
    const value = this.configVo.getEffectAttValue(this.buffLv);
    return this.configVo.effectType === BuffEffectType.ADD_ATT ? value : -value;
  }

  private get isState(): boolean {
    return this.configVo.effectType === BuffEffectType.CHANGE_STATE;
  }

  /** Runs once, when the holder knows the buff: applying it may already lead to its end. */
  start(): void {
    this.execute();
    if (this.oddTime <= 0) this.dispose();
    else if (!this.hasDispose) FightRenderTimer.add(1, 0, this, this.onFrame);
  }

  /** Stacks it, as far as its row allows, and starts its time anew. */
  add(count = 1): void {
    this.reset();
    if (this.hasDispose) return;
    this.addNum = this.capStacks(this.addNum + count);
    this.oddTime = this.configVo.time;
    this.isFresh = true;
    this.execute();
  }

  onStruck(): void {
    if (this.configVo.executeType === BuffExecuteType.BEATTACK_RESET && !this.isFresh) this.dispose();
  }

  /** Ends it and takes its effect off. */
  dispose(): void {
    if (this.hasDispose) return;
    this.writeLog('失效');
    this.stop();
    this.reset();
    this.buffThingVo.removeBuff(this);
  }

  /** Ends it and leaves its effect on. */
  stop(): void {
    this.hasDispose = true;
    FightRenderTimer.remove(this, this.onFrame);
  }

  protected execute(): void {
    this.applyOnce();
  }

  protected applyOnce(): void {
    if (!this.isState) {
      this.changeAttribute(this.convertAttrValue());
      return;
    }
    const { effectAttType: state, effectAttValue: value } = this.configVo;
    this.writeLog('执行', () => `触发状态:${state} 值:${value}`);
    for (const flag of BuffConst.getBuffStateAtts(state)) {
      if (!this.hasDispose) this.buffThingVo.setState(this.id, flag, value);
    }
  }

  /** The change of one application. */
  protected convertAttrValue(): number {
    const { effectAttType: key, effectType, effectAttValueType } = this.configVo;
    let change = this.signedValue;
    if (effectAttValueType === BuffEffectValue_TYPE.PROPORTION) {
      change = Math.trunc(shareOf(BuffConst.getProportionBaseValue(this.buffThingVo, key, effectType), change));
    }
    const { targetVo } = this;
    return BuffConst.getDebuffEffectValue(targetVo, key, BuffConst.getMaxValue(targetVo, key, change * this.addNum));
  }

  protected step(elapsed: number): void {
    const { targetVo, configVo } = this;
    const isShield = configVo.effectAttType === AttConst.ATTR_SHIELD_MAX;
    if (targetVo.isDead || (isShield && (this.overAttrValue <= 0 || targetVo.shield <= 0))) {
      this.dispose();
      return;
    }
    if (configVo.damageCd > 0) this.stepDamageClock(elapsed);
    this.oddTime -= elapsed;
    const shown = targetVo.buffDic.get(this.id);
    if (shown) shown.oddTime = Math.max(this.oddTime, 0);
    if (this.oddTime <= 0) this.dispose();
  }

  private onFrame(): void {
    const elapsed = battleStep();
    if (elapsed === 0) return;
    this.isFresh = false;
    this.step(elapsed);
  }

  private stepDamageClock(elapsed: number): void {
    this.damageCd -= elapsed;
    if (this.damageCd > 0) return;
    this.damageCd = this.configVo.damageCd;
    if (BuffConst.isNoResetAtt(this.configVo.effectAttType)) this.execute();
  }

  private capStacks(count: number): number {
    return Math.max(Math.min(count, this.configVo.maxAddNum), 1);
  }

  private changeAttribute(change: number): void {
    const { targetVo, buffThingVo: holder } = this;
    const key = this.configVo.effectAttType;
    this.writeLog('执行', () => this.describeChange(key, change));
    if (!this.configVo.needRevert) holder.updateAtt(key, change);
    const update = attrOf(key, Math.max(targetVo.getAtt(key) + change, 0));
    this.checkPassiveSkill(update);
    const before = targetVo.getAtt(key);
    const after = Math.max(update.value, 0);
    this.changeAttrValue += after - before;
    this.overAttrValue += after - before;
    holder.publish(key, after);
    // A passive skill that watches the attribute may have ended the buff.
    if (this.hasDispose) return;
    if (key === AttConst.ATTR_SHIELD_MAX) this.lower(AttConst.ATTR_SHIELD, before - after);
    else this.followMaximum(key, before, after);
  }

  /** A unit that is full stays full when its maximum moves. */
  private followMaximum(maxKey: number, before: number, after: number): void {
    const key = BuffConst.getCurrentKey(maxKey);
    if (key === undefined) return;
    const current = this.targetVo.getAtt(key);
    if (current !== before && current !== after) return;
    this.movedCurrent += after - before;
    this.setCurrent(key, Math.max(current + after - before, 0));
  }

  /** Takes the effect off. Its books are cleared first, for the updates may lead back here. */
  private reset(): void {
    const key = this.configVo.effectAttType;
    if (this.targetVo.isDead || BuffConst.isNoResetAtt(key)) return;
    if (this.isState) {
      for (const flag of BuffConst.getBuffStateAtts(key)) this.buffThingVo.resetState(this.id, flag);
      return;
    }
    const { changeAttrValue, overAttrValue, movedCurrent } = this;
    this.changeAttrValue = this.overAttrValue = this.movedCurrent = 0;
    this.isRestIng = true;
    this.lower(key, changeAttrValue);
    if (key === AttConst.ATTR_SHIELD_MAX) this.lower(AttConst.ATTR_SHIELD, overAttrValue);
    else this.leaveMaximum(key, changeAttrValue, movedCurrent);
    this.isRestIng = false;
  }

  /** Takes back what came with the maximum, and what was filled in above the old one; never the last point. */
  private leaveMaximum(maxKey: number, change: number, moved: number): void {
    const key = BuffConst.getCurrentKey(maxKey);
    if (key === undefined) return;
    const current = this.targetVo.getAtt(key);
    const ceiling = Math.max(this.targetVo.getAtt(maxKey), current - change);
    const next = Math.min(current - moved, ceiling);
    if (next !== current) this.setCurrent(key, Math.max(next, 1));
  }

  private setCurrent(key: number, value: number): void {
    const { targetVo } = this;
    const isHeldBack = key === AttConst.ATTR_HP_NOW && value < targetVo.hp && targetVo.shield > 0;
    this.buffThingVo.publish(key, value);
    // The record takes a loss for a blow, which its shield stops.
    if (isHeldBack) targetVo.setHpPastShield(value);
  }

  private lower(key: number, amount: number): void {
    this.buffThingVo.publish(key, Math.max(this.targetVo.getAtt(key) - amount, 0));
  }

  /** The passive skills of the caster, then of the unit, may change the value that is about to be set. */
  private checkPassiveSkill(attr: AttrIntSocketVo): void {
    const { caster, skill, snapshot } = this.source;
    if (!skill) return;
    const targetId = this.targetVo.id;
    const [giving, getting] = SkillUtil.isDefaultSkill(skill.id)
      ? [Moment.ADD_BUFF, Moment.BE_ADD_BUFF]
      : [Moment.ADD_BUFF_BY_SKILL, Moment.BE_ADD_BUFF_BY_SKILL];
    PassiveSkillUtil.checkPassiveSkill(caster.id, giving, { snapshot, targetId, probability: 0, attr });
    PassiveSkillUtil.checkPassiveSkill(targetId, getting, { snapshot, targetId, probability: 0, attr });
  }

  private describeChange(key: number, change: number): string {
    const values = `原始值：${this.buffThingVo.getAtt(key)} 当前值:${this.targetVo.getAtt(key)}`;
    return `触发属性:${key} ${values} 本次变化值:${change} 累计变化值：${this.changeAttrValue}`;
  }

  private writeLog(event: '执行' | '失效', detail?: () => string): void {
    const log = startLog(FightLogType.BUFF);
    if (!log) return;
    const time = TimeUtil.getTimeStrBySeconds2(Math.ceil(FightManager.getInstance().fightTime));
    log.addContent(`${word('battleTime', time)}-----`);
    log.addContent(`buff【${this.configVo.name}_${this.id}】${event} 携带者:${this.targetVo.id}`);
    if (detail) log.addContent(detail());
    log.addContent(FightLogVo.SEPARATOR);
    raiseLog(log);
  }
}
