import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { SocketProxy } from '#core/net/SocketProxy';
import type { Listener, Point } from '#engine';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { C_CAL_SKILL, C_USE_SKILL } from '#protocol';
import { FightRenderTimer } from '../control/FightRenderTimer';
import { FightConst } from '../FightConst';
import { FightController } from '../FightController';
import { FightManager } from '../FightManager';
import { CameraController } from '../field/CameraController';
import { CameraManager } from '../field/CameraManager';
import type { Livething } from '../field/Livething';
import type { LivethingVo } from '../field/LivethingVo';
import { SceneManager } from '../SceneManager';
import { SeedRandom } from '../SeedRandom';
import { SkillUtil } from '../SkillUtil';
import { MasterLivething } from '../shared/MasterLivething';
import { PassiveSkillUtil } from '../simulation/passives/PassiveSkillUtil';
import { SimulateServerFightController } from '../simulation/SimulateServerFightController';
import { TimeOutExecutor } from '../simulation/TimeOutExecutor';
import { announceSkill } from './announceSkill';
import { CastEffects } from './CastEffects';
import { FightPlayerUtil } from './FightPlayerUtil';
import { idsOf } from './soldiers';
import { type Tile, unitsOn } from './tiles';

/** How often a cast looks for units, and the ms between. */
export interface Checks {
  count: number;
  period: number;
}

/** Who casts what at whom. */
export interface Cast {
  caster: Livething;
  skill: SkillVo;
  target: Livething;
  /** A sub-skill has that of the cast which set it off. */
  cameraKey: object | undefined;
}

/**
 * Plays one cast: shows it, and picks the units that it strikes and the moments. The local battle server decides the
 * hits. What a player starts through the methods here ends with its `reset`.
 */
export class BaseAttackPlayer extends TimeOutExecutor {
  /** The effects that the class shows, to be loaded before a battle. */
  static readonly effectIdList: readonly number[] = [];

  /** The caster's attributes at the start of the cast are recorded under this key. */
  readonly calcAttKey = FightManager.getInstance().nextCalcAttKey();
  protected readonly gLivething: Livething;
  protected gTarget: Livething;
  /** The records stay true when their bodies have gone back to the pool. */
  protected readonly caster: LivethingVo;
  protected target: LivethingVo;
  protected readonly skillVo: SkillVo;
  protected readonly gCameraKey: object;
  protected readonly canFocus: boolean;
  protected readonly effects = new CastEffects();
  protected isEnded = false;
  /** All requests of a cast share it: passive skills know a cast by it. */
  private readonly probability = SeedRandom.random();
  private readonly struck = new Set<number>();
  private readonly listeners: Listener[] = [];
  private readonly frameSteps: (() => void)[] = [];

  constructor({ caster, skill, target, cameraKey }: Cast) {
    super();
    this.gLivething = caster;
    this.caster = caster.vo;
    this.gTarget = target;
    this.target = target.vo;
    this.skillVo = skill;
    this.gCameraKey = cameraKey ?? this;
    this.canFocus = this.caster.isMaster && !SkillUtil.isDefaultSkill(skill.id);
    FightManager.getInstance().setUseSkillAtt(this.calcAttKey, this.caster);
  }

  get skillId(): number {
    return this.skillVo.id;
  }

  play(): void {
    this.strikePose();
    this.useSkill();
    if (!this.isEnded) this.execute();
  }

  override reset(): void {
    if (this.isEnded) return;
    this.isEnded = true;
    for (const listener of this.listeners) listener.cancel();
    for (const step of this.frameSteps) FightRenderTimer.remove(this, step);
    this.release();
    this.effects.resetKept();
    this.releaseCamera();
    super.reset();
    FightPlayerUtil.release(this);
    FightManager.getInstance().releaseUseSkillAtt(this.calcAttKey);
  }

  protected get subSkillList(): readonly SkillVo[] {
    return this.skillVo.subSkillVoList;
  }

  /** Multiplies the number of soldiers that the cast acts on. Reading it may draw: read it once. */
  protected get multipe(): number {
    return 1 + PassiveSkillUtil.getMultipe(this.caster);
  }

  /** 1 for an attacker's cast, else -1. */
  protected get side(): number {
    return this.caster.isAttacker ? 1 : -1;
  }

  /** 1 when the target stands right of the caster, else -1. */
  protected get direction(): number {
    return this.gTarget.x > this.gLivething.x ? 1 : -1;
  }

  /** From a general's place to the middle of its figure, for a caster of this side. */
  protected get bodyOffset(): number {
    return -this.side * MasterLivething.BODY_TX;
  }

  protected get casterMiddle(): Point {
    return { x: this.gLivething.x + this.bodyOffset, y: this.gLivething.y };
  }

  protected execute(): void {}

  /** Gives back what the class holds beside its time-outs, listeners, frame steps and kept effects. Runs once. */
  protected release(): void {}

  /** A sub-skill comes out of another cast, and so has neither pose nor name. */
  protected strikePose(): void {
    if (this.skillVo.isSubSkill || this.caster.isDead) return;
    this.gLivething.stopMove();
    this.gLivething.doAttack(this.gTarget.pixelPos);
    if (this.canFocus) announceSkill(this.gLivething, this.skillId);
  }

  protected useSkill(): void {
    this.send(C_USE_SKILL.of({ id: this.caster.id, skill: this.skillId, calcAttKey: this.calcAttKey }));
  }

  /** The order of the ids decides the order of the server's draws. */
  protected requestCalc(targetIdList: readonly number[], castBuff = true): void {
    const { x, y } = this.gTarget.pixelPos;
    this.send(
      C_CAL_SKILL.of({
        id: this.caster.id,
        skill: this.skillId,
        posX: Math.round(x),
        posY: Math.round(y),
        probability: Math.floor(this.probability * FightConst.PROBABILITY_SCALE),
        castBuff: Number(castBuff),
        calcAttKey: this.calcAttKey,
        targetIdList: [...targetIdList],
      }),
    );
  }

  protected castSubSkills(target?: Livething, forced = true): void {
    for (const skill of this.subSkillList) {
      if (this.isEnded || !this.isServerOn) return;
      FightController.getInstance().useSkill(skill, this.gLivething, target, this.gCameraKey, forced);
    }
  }

  protected aimAtEnemyGeneral(): void {
    this.gTarget = FightPlayerUtil.enemyGeneralOf(this.caster) ?? this.gTarget;
    this.target = this.gTarget.vo;
  }

  /** The living units of the target's side on these tiles. */
  protected targetSideOn(tiles: readonly Tile[]): number[] {
    return idsOf(unitsOn(tiles, this.target.isAttacker));
  }

  /** The caster's living enemies on these tiles. */
  protected enemiesOn(tiles: readonly Tile[]): number[] {
    return idsOf(unitsOn(tiles, !this.caster.isAttacker));
  }

  /** Leaves out those that have passed here before: for a cast that strikes each unit once. */
  protected notYetStruck(ids: readonly number[]): number[] {
    return ids.filter((id) => !this.struck.has(id) && this.struck.add(id));
  }

  protected focusToPoint(point: Point, tween = false): void {
    if (this.canFocus && !this.isEnded) CameraController.getInstance().focusToPoint(point, tween, this.gCameraKey);
  }

  protected releaseCamera(): void {
    CameraManager.getInstance().clearLockerKey(this.gCameraKey);
  }

  protected quake(strength: number): void {
    GameDispatcher.getInstance().emit(EventName.FIGHT_SCENE_QUAKE, { obj: this, r: strength });
  }

  protected stopQuake(): void {
    GameDispatcher.getInstance().emit(EventName.FIGHT_SCENE_STOP_QUAKE, this);
  }

  protected hold(listener: Listener): void {
    this.listeners.push(listener);
  }

  protected override setTimeout(callback: () => void, delay: number): void {
    if (!this.isEnded) super.setTimeout(callback, delay);
  }

  protected resetAfter(delay: number): void {
    this.setTimeout(() => this.reset(), delay);
  }

  protected fadeOut(ms: number): void {
    this.effects.fadeKept(ms);
    this.resetAfter(ms);
  }

  /** Runs `step` with the play rate in every frame in which the battle moves. */
  protected everyFrame(step: (rate: number) => void): void {
    if (this.isEnded) return;
    const tick = () => {
      const { rate } = SceneManager.getInstance();
      if (rate > 0) step(rate);
    };
    this.frameSteps.push(tick);
    FightRenderTimer.add(1, 0, this, tick);
  }

  /** A frame step that runs `check` at its first call and then every `period` ms, `count` times; `done` follows. */
  protected periodic({ count, period }: Checks, check: (index: number) => void, done: () => void) {
    let index = 0;
    let countdown = 0;
    return (rate: number) => {
      countdown -= LayerManager.frameTime * rate;
      if (countdown > 0 || index >= count) return;
      countdown = period;
      check(index++);
      if (index === count) done();
    };
  }

  /** A periodic check whose first comes now. */
  protected checkEvery(checks: Checks, check: (index: number) => void, done: () => void): void {
    const step = this.periodic(checks, check, done);
    step(0);
    this.everyFrame(step);
  }

  private get isServerOn(): boolean {
    return SimulateServerFightController.getInstance().isOn;
  }

  /** Players run on after a fight is decided, and their commands must never reach the game server. */
  private send(command: C_USE_SKILL | C_CAL_SKILL): void {
    if (!this.isEnded && this.isServerOn) SocketProxy.getInstance().send(command);
  }
}
