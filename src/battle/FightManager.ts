import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { FightRenderTimer } from './control/FightRenderTimer';
import { FightConfigManager } from './FightConfigManager';
import { FightState } from './FightState';
import { FightType } from './FightType';
import type { AttDicVo } from './field/AttDicVo';
import type { LivethingVo } from './field/LivethingVo';

/** The state of the running battle that all its parts, and other features, read. */
export class FightManager extends Emitter {
  // Each is raised by every assignment, also of the same value.
  static readonly AUTO_FIGHT_CHANGE = eventType('AUTO_FIGHT_CHANGE');
  static readonly ATTACK_MASTER_STATE_CHANGE = eventType('ATTACK_MASTER_STATE_CHANGE');
  static readonly ATTACK_SOLDIER_STATE_CHANGE = eventType('ATTACK_SOLDIER_STATE_CHANGE');
  static readonly DEFENSE_MASTER_STATE_CHANGE = eventType('DEFENSE_MASTER_STATE_CHANGE');
  static readonly DEFENSE_SOLDIER_STATE_CHANGE = eventType('DEFENSE_SOLDIER_STATE_CHANGE');

  /** From the start of the fight, after the opening, until it is decided. */
  isFighting = false;
  /** The fight is being skipped. */
  isPassFight = false;
  /** The fight is a replay. */
  isReview = false;
  /** A battle of rounds is under way, also between two of them. */
  isAllFighting = false;
  /** False from a battle's first round until its result has left the screen. */
  isShowResultOver = true;
  fightType = FightType.PVE;
  /** A `PrepFightBattleConst` kind. */
  cityType = 0;
  cityId = 0;
  /** From 1. */
  round = 0;
  /** Seconds left on the battle clock. */
  fightTime = 0;
  /** Server seconds. */
  startTime = 0;
  /** The server second of the first cast; 0 before it. */
  firstAttackTime = 0;

  private autoFight = false;
  private attackMaster = FightState.IDLE;
  private attackSoldier = FightState.IDLE;
  private defenseMaster = FightState.IDLE;
  private defenseSoldier = FightState.IDLE;

  private lastCalcAttKey = 0;
  private readonly snapshots = new Map<number, AttDicVo>();
  private releasedKeys: number[] = [];
  private keysToDrop: number[] = [];

  static getInstance(): FightManager {
    return singleton(FightManager);
  }

  static get configDataProxy(): FightConfigManager {
    return FightConfigManager.getInstance();
  }

  get configDataProxy(): FightConfigManager {
    return FightConfigManager.getInstance();
  }

  /** From a battle's round panel or first round until its result has left the screen. */
  get isBattleRunning(): boolean {
    return this.isAllFighting || !this.isShowResultOver;
  }

  /** The player's own switch, which outlasts the battle. */
  get isAutoFight(): boolean {
    return this.autoFight;
  }

  set isAutoFight(value: boolean) {
    this.autoFight = value;
    this.emit(FightManager.AUTO_FIGHT_CHANGE);
  }

  /** The attackers fight by themselves: by the player's wish, or because nobody can give them orders. */
  get isAttackerAuto(): boolean {
    return this.autoFight || this.fightType === FightType.PVP;
  }

  get attackMasterState(): FightState {
    return this.attackMaster;
  }

  set attackMasterState(state: FightState) {
    this.attackMaster = state;
    this.emit(FightManager.ATTACK_MASTER_STATE_CHANGE);
  }

  get attackSoldierState(): FightState {
    return this.attackSoldier;
  }

  set attackSoldierState(state: FightState) {
    this.attackSoldier = state;
    this.emit(FightManager.ATTACK_SOLDIER_STATE_CHANGE);
  }

  get defenseMasterState(): FightState {
    return this.defenseMaster;
  }

  set defenseMasterState(state: FightState) {
    this.defenseMaster = state;
    this.emit(FightManager.DEFENSE_MASTER_STATE_CHANGE);
  }

  get defenseSoldierState(): FightState {
    return this.defenseSoldier;
  }

  set defenseSoldierState(state: FightState) {
    this.defenseSoldier = state;
    this.emit(FightManager.DEFENSE_SOLDIER_STATE_CHANGE);
  }

  /** The key of a new cast; the first of a battle is 1. */
  nextCalcAttKey(): number {
    return ++this.lastCalcAttKey;
  }

  /** Keeps the caster's attributes as they are now: all hits of the cast are worked out from them. */
  setUseSkillAtt(calcAttKey: number, caster: LivethingVo): void {
    this.snapshots.set(calcAttKey, caster.snapshot());
  }

  getUseSkillAtt(calcAttKey: number): AttDicVo | undefined {
    return this.snapshots.get(calcAttKey);
  }

  /** Frees a snapshot a tick later: a passive skill may still scale it after its player has ended. */
  releaseUseSkillAtt(calcAttKey: number): void {
    if (!this.snapshots.has(calcAttKey)) return;
    this.releasedKeys.push(calcAttKey);
    const timer = FightRenderTimer.getInstance();
    if (!timer.has(this, this.dropSnapshots)) timer.add(1, 0, this, this.dropSnapshots);
  }

  /** Keeps what the player chose, and the kind and place of the battle, which its result still reads. */
  reset(): void {
    this.isFighting = this.isPassFight = this.isReview = false;
    this.firstAttackTime = this.lastCalcAttKey = 0;
    this.snapshots.clear();
    this.releasedKeys = [];
    this.keysToDrop = [];
    FightRenderTimer.remove(this, this.dropSnapshots);
  }

  private dropSnapshots(): void {
    for (const key of this.keysToDrop) this.snapshots.delete(key);
    this.keysToDrop = this.releasedKeys;
    this.releasedKeys = [];
  }
}
