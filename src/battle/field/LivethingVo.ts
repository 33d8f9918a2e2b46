import { eventType } from '#engine';
import { UpQualityManager } from '#generals/data/growth/UpQualityManager';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import type { MasterVo } from '#generals/data/MasterVo';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import type { TroopConfigVo } from '#generals/data/troops/TroopConfigVo';
import { MasterType } from '#protocol';
import { AttConst } from '../AttConst';
import { FightManager } from '../FightManager';
import { SceneManager } from '../SceneManager';
import { SkillUtil } from '../SkillUtil';
import type { BuffVo } from '../simulation/buffs/BuffVo';
import type { AttDicVo } from './AttDicVo';
import type { Livething } from './Livething';
import { LivethingAttributesBase } from './LivethingAttributesBase';
import { LivethingPos } from './LivethingPos';

const MAIN_ATTRIBUTES = new Map<number, number>([
  [MasterType.FORCE, AttConst.ATTR_FORCE],
  [MasterType.INTELLECT, AttConst.ATTR_INTELLECT],
  [MasterType.COMMANDER, AttConst.ATTR_COMMANDER],
]);

/** The record of one unit of a battle: a general, a sub-general or a soldier. Other features make one to draw a figure. */
export class LivethingVo extends LivethingAttributesBase {
  /** Raised once: the unit has fallen or fled. */
  static readonly DEAD = eventType('DEAD');
  static readonly IS_ATTACK_CHANGE = eventType('IS_ATTACK_CHANGE');
  static readonly BUFF_ADD = eventType<BuffVo>('BUFF_ADD');
  /** A buff that the unit had was renewed; the new record takes the place of the old one. */
  static readonly BUFF_UPDATE = eventType<BuffVo>('BUFF_UPDATE');
  /** Carries the buff's id. */
  static readonly BUFF_REMOVE = eventType<number>('BUFF_REMOVE');
  /** A unit that was sent back has reached its edge of the field. */
  static readonly BACK_COMPLETE = eventType('BACK_COMPLETE');
  /** A hit has struck the unit. */
  static readonly BEATTACK = eventType('BEATTACK');

  /** Unique within the battle, never 0. */
  id = 0;
  /** A general's template, a soldier's troop. */
  tid = 0;
  isMaster = false;
  isSubMaster = false;
  pos = LivethingPos.FRONT;
  lvl = 0;
  /** A soldier's. */
  formation = 0;
  bornTileX = 0;
  bornTileY = 0;
  /** Summoned or turned by a skill: it does not count in the report. */
  isRobot = false;
  /** It must walk back to its own edge and leave the field there. */
  forceBack = false;
  /** The body that its AI must go for. */
  aiTarget: Livething | undefined;

  // Of a general.
  ai = 0;
  masterType = 0;
  camp = 0;
  masterColor = 0;
  /** The step-up level. */
  upgrade = 0;
  awake = 0;
  colorLvl = 0;
  title = 0;

  // The figure. A mount or weapon of its own takes the place of the template's.
  clothModel = 0;
  horseModel = 0;
  weaponModel = 0;
  jadeModel = 0;
  bookModel = 0;
  scaleRatio = 1;

  /** The default attack comes last. */
  skillList: SkillVo[] = [];
  /** The learned skills, the dearest first. */
  autoFightSkillList: SkillVo[] = [];
  /** The learned skills, the cheapest first. */
  autoFightSkillList2: SkillVo[] = [];
  passiveSkillList: SkillVo[] = [];
  /** By skill id: what an adviser or a passive skill casts through this unit. */
  readonly tempskillList = new Map<number, SkillVo>();
  /** By buff id. */
  readonly buffDic = new Map<number, BuffVo>();

  private attacker = false;
  private bornAttacker: boolean | undefined;
  private defHorseModel = 0;
  private defWeaponModel = 0;
  private lockMoveTime = 0;
  private lockAttackTime = 0;

  /** The side that it fights for now. */
  get isAttacker(): boolean {
    return this.attacker;
  }

  set isAttacker(value: boolean) {
    this.bornAttacker ??= value;
    if (value === this.attacker) return;
    this.attacker = value;
    this.emit(LivethingVo.IS_ATTACK_CHANGE);
  }

  /** The side that it was first given. */
  get realIsAttacker(): boolean {
    return this.bornAttacker ?? false;
  }

  get baseMasterTid(): number {
    return this.isMaster ? UpQualityManager.getInstance().getBaseTidByTargetTid(this.tid) : 0;
  }

  /** 0 for none. */
  get showHorseModel(): number {
    return this.horseModel || this.defHorseModel;
  }

  get showWeaponModel(): number {
    return this.weaponModel || this.defWeaponModel;
  }

  get canMove(): boolean {
    return this.stateCanNotMove === 0 && this.lockMoveTime <= 0;
  }

  /** The cooldown of the default attack is not looked at here. */
  get canAttack(): boolean {
    return this.getAtt(AttConst.STATE_CAN_NOT_ATTACK) === 0 && this.lockAttackTime <= 0;
  }

  get canUseSkill(): boolean {
    return this.getAtt(AttConst.STATE_CAN_NOT_USE_SKILL) === 0;
  }

  get defaultSkill(): SkillVo | undefined {
    const last = this.skillList.at(-1);
    return last && SkillUtil.isDefaultSkill(last.id) ? last : undefined;
  }

  /** A general's leading attribute with its increase; the plain force of anyone else. */
  get mainAttValue(): number {
    if (!this.isMaster) return this.getAtt(AttConst.ATTR_FORCE);
    return this.getTotal(MAIN_ATTRIBUTES.get(this.masterType) ?? this.highestAttribute());
  }

  setSoldierBaseData(troop: TroopConfigVo): void {
    this.isMaster = false;
    this.tid = troop.id;
    this.clothModel = troop.model;
    this.skillList = troop.skill ? [SkillUtil.makeSkill(troop.skill)] : [];
  }

  setMasterBaseData(general: MasterVo | MasterConfigVo): void {
    this.isMaster = true;
    this.tid = general.tid;
    this.ai = FightManager.configDataProxy.getMasterConfigVo(general.tid)?.ai ?? 0;
    this.masterType = general.masterType;
    this.masterColor = general.color;
    this.camp = general.camp;
    this.clothModel = general.clothModel;
    this.defHorseModel = general.horseModel;
    this.defWeaponModel = general.weaponModel;
  }

  /** Gives a general its skills, and after them the default attack of its template. */
  setSkillList(skills: readonly SkillVo[]): void {
    const learned = skills.filter((skill) => skill.hasStudyLv > 0);
    this.autoFightSkillList = [...learned].sort((a, b) => b.costValue - a.costValue || a.id - b.id);
    this.autoFightSkillList2 = learned.sort((a, b) => a.costValue - b.costValue || a.id - b.id);
    const defaultSkill = FightManager.configDataProxy.getMasterConfigVo(this.tid)?.defaultSkill;
    this.skillList = defaultSkill ? [...skills, SkillUtil.makeSkill(defaultSkill)] : [...skills];
  }

  /** One of its skills, or a sub-skill of one. */
  getSkillVo(skillId: number): SkillVo | undefined {
    return findSkill(this.skillList, skillId);
  }

  getTempSkillVo(skillId: number): SkillVo | undefined {
    return this.tempskillList.get(skillId) ?? findSkill([...this.tempskillList.values()], skillId);
  }

  /** Its attributes as they are now. */
  snapshot(): AttDicVo {
    return this.attributes.copyFor(this);
  }

  addBuff(buff: BuffVo): void {
    if (this.isDead) return;
    const isRenewed = this.buffDic.has(buff.id);
    this.buffDic.set(buff.id, buff);
    this.emit(isRenewed ? LivethingVo.BUFF_UPDATE : LivethingVo.BUFF_ADD, buff);
  }

  removeBuff(buffId: number): void {
    if (this.buffDic.delete(buffId)) this.emit(LivethingVo.BUFF_REMOVE, buffId);
  }

  /** Keeps it from walking and from its default attack for so many ms; a longer lock stays. */
  lock(moveTime: number, attackTime = moveTime): void {
    this.lockMoveTime = Math.max(this.lockMoveTime, moveTime);
    this.lockAttackTime = Math.max(this.lockAttackTime, attackTime);
  }

  unlock(): void {
    this.lockMoveTime = this.lockAttackTime = 0;
  }

  updateLockTime(elapsed: number): void {
    if (this.lockMoveTime > 0) this.lockMoveTime -= elapsed;
    if (this.lockAttackTime > 0) this.lockAttackTime -= elapsed;
  }

  /** It has fled the field, and counts as dead from here on. Its hit points stay, so its body does not fall. */
  backComplete(): void {
    if (this.dead) return;
    this.dead = true;
    this.emit(LivethingVo.BACK_COMPLETE);
    this.leaveBattle();
  }

  protected leaveBattle(): void {
    this.emit(LivethingVo.DEAD);
    SceneManager.getInstance().removeThing(this);
  }

  private highestAttribute(): number {
    const { ATTR_FORCE, ATTR_INTELLECT, ATTR_COMMANDER } = AttConst;
    const [force, intellect, command] = [ATTR_FORCE, ATTR_INTELLECT, ATTR_COMMANDER].map((key) => this.getAtt(key));
    if (force >= intellect) return force > command ? ATTR_FORCE : ATTR_COMMANDER;
    return intellect >= command ? ATTR_INTELLECT : ATTR_COMMANDER;
  }
}

function findSkill(skills: readonly SkillVo[], skillId: number): SkillVo | undefined {
  if (skills.length === 0) return undefined;
  return (
    skills.find(({ id }) => id === skillId) ??
    findSkill(
      skills.flatMap((skill) => skill.subSkillVoList),
      skillId,
    )
  );
}
