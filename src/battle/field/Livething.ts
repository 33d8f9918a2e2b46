import { LayerManager } from '#core/app/LayerManager';
import { eventType, type Listener, type Point } from '#engine';
import type { ILivethingAICtrl } from '../ai/ILivethingAICtrl';
import { CDManager } from '../control/CDManager';
import { FightTween } from '../effects/FightTween';
import { FightManager } from '../FightManager';
import { FightState } from '../FightState';
import { SceneManager } from '../SceneManager';
import { DirState } from '../shared/DirState';
import { PoseState } from '../shared/PoseState';
import { durationOf } from './bodies/Action';
import { BodyEffects } from './bodies/BodyEffects';
import { WalkingBodyBase } from './bodies/WalkingBodyBase';
import type { ISkillAI } from './ISkillAI';
import { LivethingPos } from './LivethingPos';
import { LivethingVo } from './LivethingVo';
import { MapManager } from './MapManager';
import { SceneItemManager } from './SceneItemManager';

const FADE_MS = 2000;
/** Two generals are drawn larger than the rest. */
const GIANT = { tid: 100015, scale: 1.2 };
const GIANT_FAMILY = { baseTid: 1079, scale: 1.3 };

/**
 * The body of one unit: it shows the record, steps its AI, walks and strikes. One that follows the play rate is part
 * of the battle; any other is a display model, which its owner places, steps and resets.
 */
export abstract class Livething extends WalkingBodyBase {
  /** The death animation is over. */
  static readonly DEAD = eventType('DEAD');

  readonly headBuffEffectY: number = -145;
  /** The order that its AI acts on: its side's latest, unless a skill has given it another since. */
  state: FightState = FightState.IDLE;
  protected playWithRate = false;
  protected listeners: Listener[] = [];
  private sideListener: Listener | undefined;
  private aiCtrl: ILivethingAICtrl | undefined;
  private skillAi: ISkillAI | undefined;
  private isInUse = false;
  private readonly effects = new BodyEffects(this);

  /** Whether its default attack may begin now. */
  get canAttack(): boolean {
    const { vo } = this;
    if (vo.isDead || !vo.canAttack) return false;
    const skill = vo.skillList.at(-1);
    return !skill || !CDManager.getInstance().singleSkillIsCDing(vo.id, skill.id);
  }

  get canUseSkill(): boolean {
    return !this.vo.isDead && this.vo.canUseSkill;
  }

  /** One frame. In a pause nothing happens, so that its length cannot change the fight. */
  step(): void {
    if (!this.isInUse) return;
    const rate = this.playWithRate ? SceneManager.getInstance().rate : 1;
    const ms = LayerManager.frameTime * rate;
    this.vo.updateLockTime(ms);
    this.stepAction(rate);
    if (ms === 0 || !this.isInUse) return;
    if (this.skillAi) this.skillAi.step(ms);
    else if (this.aiCtrl && !this.vo.isDead && FightManager.getInstance().isFighting) {
      this.walkOntoTile();
      this.aiCtrl.step(ms);
    }
    this.stepWalk(ms);
    this.effects.follow();
  }

  /**
   * Strikes once, and can neither walk nor strike again until the pose is over; then it calls back.
   * Only a general plays the pose in `actionTime` ms, or leaves after-images.
   */
  doAttack<P extends unknown[]>(
    point?: Readonly<Point> | null,
    callback?: ((...params: P) => void) | null,
    params?: P | null,
    owner?: unknown,
    _actionTime?: number,
    _withShadow = false,
  ): void {
    if (this.vo.isDead) return;
    if (point) this.turnTo(point);
    this.vo.lock(durationOf(this.framesOf(PoseState.ATTACK)));
    this.takePose(PoseState.ATTACK, () => {
      this.takeRestPose();
      if (callback) Reflect.apply(callback, owner, params ?? []);
    });
  }

  /** The skill steers the body in place of its own AI, until `removeSkillAi`. */
  addSkillAi(skillAi: ISkillAI): void {
    this.skillAi = skillAi;
  }

  removeSkillAi(): void {
    this.skillAi = undefined;
  }

  /** Takes the body off its parent and back into its pool. Its owner lets go of it. */
  reset(): void {
    this.clear();
    this.cache();
  }

  /** Puts the body into its pool, once. */
  abstract cache(): void;

  /** Asks for the sheets of the record's figure. */
  protected abstract updateModel(): void;

  protected create(vo: LivethingVo, aiCtrl: ILivethingAICtrl | undefined, playWithRate: boolean): void {
    this.vo = vo;
    this.aiCtrl = aiCtrl;
    this.playWithRate = playWithRate;
    this.isInUse = true;
    this.scale = scaleOf(vo);
    this.updatePos(MapManager.getInstance().convert2PixelPos({ x: vo.bornTileX, y: vo.bornTileY }));
    this.takeSide();
    this.takePose(PoseState.STAND);
    this.addEvents();
    aiCtrl?.create(this);
    this.effects.updateShield();
  }

  protected addEvents(): void {
    const { vo, effects } = this;
    this.listeners.push(
      vo.addEventListener(LivethingVo.DEAD, this.onFall, this),
      vo.addEventListener(LivethingVo.BACK_COMPLETE, this.fadeAway, this),
      vo.addEventListener(LivethingVo.SHIELD_CHANGE, effects.updateShield, effects),
      vo.addEventListener(LivethingVo.BUFF_ADD, ({ data }) => effects.showBuff(data), this),
      vo.addEventListener(LivethingVo.BUFF_REMOVE, ({ data }) => effects.hideBuff(data), this),
      vo.addEventListener(LivethingVo.MOVE_SPEED_CHANGE, this.onPaceChange, this),
      vo.addEventListener(LivethingVo.CAN_NOT_MOVE_STATE_CHANGE, this.onPaceChange, this),
      vo.addEventListener(LivethingVo.IS_ATTACK_CHANGE, this.takeSide, this),
    );
  }

  /** It takes no part any more, and is gone when it has faded. */
  protected fadeAway(): void {
    SceneItemManager.getInstance().removeElement(this);
    FightTween.get<Livething>(this).to({ alpha: 0 }, FADE_MS).call(this.clear, this);
  }

  /** All of `reset` but the return to the pool: whoever made the body may still hold it. */
  protected clear(): void {
    if (!this.isInUse) return;
    this.isInUse = false;
    this.removeFromParent();
    for (const listener of this.listeners.splice(0)) listener.cancel();
    this.sideListener?.cancel();
    this.aiCtrl?.reset();
    this.aiCtrl = this.skillAi = undefined;
    this.effects.reset();
    this.resetMoveData();
    SceneItemManager.getInstance().removeElement(this);
    FightTween.removeTweens(this);
    this.clearLook();
  }

  /** Facing, colours and orders are those of the record's side. */
  private takeSide(): void {
    const { isAttacker, isMaster, isSubMaster, pos } = this.vo;
    this.dir = isAttacker ? DirState.RIGHT : DirState.LEFT;
    this.updateModel();
    this.state = FightState.IDLE;
    this.sideListener?.cancel();
    if (!this.playWithRate) return;
    const [masterOrder, soldierOrder] = isAttacker
      ? [FightManager.ATTACK_MASTER_STATE_CHANGE, FightManager.ATTACK_SOLDIER_STATE_CHANGE]
      : [FightManager.DEFENSE_MASTER_STATE_CHANGE, FightManager.DEFENSE_SOLDIER_STATE_CHANGE];
    const order = isMaster || (isSubMaster && pos === LivethingPos.BEHIND) ? masterOrder : soldierOrder;
    this.sideListener = FightManager.getInstance().addEventListener(order, this.readState, this);
    this.readState();
  }

  private readState(): void {
    const fight = FightManager.getInstance();
    if (this.vo.isAttacker) this.state = this.vo.isMaster ? fight.attackMasterState : fight.attackSoldierState;
    else this.state = this.vo.isMaster ? fight.defenseMasterState : fight.defenseSoldierState;
  }

  private onFall(): void {
    this.stopMove();
    this.effects.reset();
    // One who has fled is dead to the battle, but does not fall.
    if (this.vo.hp <= 0) this.poseState = PoseState.DEAD;
  }
}

function scaleOf(vo: LivethingVo): number {
  if (vo.baseMasterTid === GIANT_FAMILY.baseTid) return GIANT_FAMILY.scale;
  return vo.tid === GIANT.tid ? GIANT.scale : vo.scaleRatio;
}
