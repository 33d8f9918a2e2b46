import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { type Point, stage, stopTweens, tween } from '#engine';
import { FightManager } from '../FightManager';
import { FightState } from '../FightState';
import { MapConst } from '../MapConst';
import { SceneManager } from '../SceneManager';
import { CameraDir } from './CameraDir';
import { CameraManager } from './CameraManager';
import { SceneItemManager } from './SceneItemManager';
import { TouchManager } from './TouchManager';

const { MAP_WIDTH } = MapConst;
const GLIDE_MS = 300;
/** How long the view stays where the player has put it. */
const HOLD_MS = 3000;
/** The camera looks this many pixels ahead of the general, towards what is coming at him. */
const LOOK_AHEAD = 200;

/** Moves the view over the battlefield: after the fight, by the player's drag, or where a skill holds it. */
export class CameraController extends Controller {
  private holdLeft = 0;

  static getInstance(): CameraController {
    return singleton(CameraController);
  }

  private get camera(): CameraManager {
    return CameraManager.getInstance();
  }

  private get servesAttacker(): boolean {
    return this.camera.cameraDir === CameraDir.LEFT;
  }

  private get canAutoToTarget(): boolean {
    return !this.camera.lockerKey && this.holdLeft <= 0 && !TouchManager.getInstance().sceneTouching;
  }

  private get canAutoToSolider(): boolean {
    return this.canAutoToTarget && FightManager.getInstance().isFighting;
  }

  /**
   * Shows a point of the field. The first key that asks holds the camera until `clearLockerKey`, and nobody else is
   * heard meanwhile. Without a key it is the player who asks, and the view stays there for a while.
   */
  focusToPoint(point: Readonly<Point>, glide = false, key?: object): void {
    const { camera } = this;
    if (camera.lockerKey && camera.lockerKey !== key) return;
    camera.lockerKey = key;
    if (!key) this.lockAutoFocus();
    camera.tweenMoveTo = glide;
    this.updateFocus(point);
  }

  updateFocus({ x, y }: Readonly<Point>): void {
    const { camera } = this;
    Object.assign(camera.realFocus, { x, y });
    const target = { x: offsetFor(x), y: 0 };
    stopTweens(camera.nextFocus);
    camera.tweenMoveToComp = !camera.tweenMoveTo;
    if (!camera.tweenMoveTo) Object.assign(camera.nextFocus, target);
    else tween(camera.nextFocus).set(camera.cameraFocus).to(target, GLIDE_MS).call(this.onGlideEnd, this);
  }

  /** The player drags the view by that many pixels of the field. */
  focusMove(distance: Readonly<Point>, glide = false): void {
    const { lockerKey, realFocus } = this.camera;
    if (lockerKey || !FightManager.getInstance().isFighting) return;
    const middle = offsetFor(realFocus.x) + (stage.width >> 1);
    this.focusToPoint({ x: middle + distance.x, y: realFocus.y }, glide);
  }

  /** Puts the view on the served general at once, before he has a body. */
  start(generalPos: Readonly<Point>): void {
    this.updateFocus(this.aheadOf(generalPos));
    this.updateCameraFocus();
  }

  /** Once a frame, also in a pause. */
  step(): void {
    this.holdLeft -= LayerManager.frameTime;
    this.updateCameraFocus();
    const fight = FightManager.getInstance();
    const masterState = this.servesAttacker ? fight.attackMasterState : fight.defenseMasterState;
    const soldierState = this.servesAttacker ? fight.attackSoldierState : fight.defenseSoldierState;
    const soldiersAdvance =
      soldierState === FightState.ATTACK && SceneManager.getInstance().getArmy(this.servesAttacker).soldierNum > 0;
    if (this.canAutoToTarget && !(soldiersAdvance && masterState === FightState.IDLE)) {
      this.on(EventName.ATTACKER_MOVE_COMPLETE, this.forcusToMaster);
      this.forcusToMaster();
    } else if (this.canAutoToSolider && soldiersAdvance) {
      this.dispatcher.removeEventListener(EventName.ATTACKER_MOVE_COMPLETE, this.forcusToMaster, this);
      this.forcusToSoldierLine();
    }
  }

  reset(): void {
    const { camera } = this;
    this.dispatcher.removeEventListener(EventName.ATTACKER_MOVE_COMPLETE, this.forcusToMaster, this);
    this.holdLeft = 0;
    camera.lockerKey = undefined;
    camera.tweenMoveTo = false;
    this.updateFocus({ x: 0, y: 0 });
    Object.assign(camera.cameraFocus, camera.nextFocus);
  }

  private lockAutoFocus(): void {
    this.holdLeft = HOLD_MS;
  }

  private updateCameraFocus(): void {
    const { cameraFocus, nextFocus, realFocus, tweenMoveToComp } = this.camera;
    // The stage may have changed its width.
    if (tweenMoveToComp) nextFocus.x = offsetFor(realFocus.x);
    if (cameraFocus.x === nextFocus.x) return;
    Object.assign(cameraFocus, nextFocus);
    this.dispatcher.emit(EventName.CAMERA_FOCUS_CHANGE);
  }

  private onGlideEnd(): void {
    this.camera.tweenMoveTo = false;
    this.camera.tweenMoveToComp = true;
  }

  private forcusToMaster(): void {
    const bodies = SceneItemManager.getInstance();
    const general = this.servesAttacker ? bodies.attackMaster : bodies.defensiveMaster;
    if (general && this.canAutoToTarget) this.glideTo(this.aheadOf(general));
  }

  /** The middle of the advancing soldiers: the foremost alone would change with every death. */
  private forcusToSoldierLine(): void {
    const bodies = SceneItemManager.getInstance();
    let sum = 0;
    let count = 0;
    for (const { id, isDead } of SceneManager.getInstance().getArmy(this.servesAttacker).soldiers) {
      const body = isDead ? undefined : bodies.getLivethingById(id);
      if (!body) continue;
      sum += body.x;
      count++;
    }
    if (count > 0) this.glideTo(this.aheadOf({ x: sum / count, y: this.camera.realFocus.y }));
  }

  private aheadOf({ x, y }: Readonly<Point>): Point {
    return { x: x + (this.servesAttacker ? LOOK_AHEAD : -LOOK_AHEAD), y };
  }

  private glideTo(point: Point): void {
    if (point.x === this.camera.realFocus.x) return;
    this.camera.tweenMoveTo = true;
    this.updateFocus(point);
  }
}

/** The offset that has `x` in the middle of the stage, as far as the field's ends allow. */
function offsetFor(x: number): number {
  const { width } = stage;
  if (width > MAP_WIDTH) return -((width - MAP_WIDTH) >> 1);
  return Math.min(Math.max(x - (width >> 1), 0), MAP_WIDTH - width);
}
