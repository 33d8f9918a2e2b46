import { LayerManager } from '#core/app/LayerManager';
import { Box, type Point } from '#engine';
import { FightEffect } from '../../effects/FightEffect';
import { type ModelFrameConfigVo, ModelManager } from '../../ModelManager';
import { DirState } from '../../shared/DirState';
import { PoseState } from '../../shared/PoseState';
import type { LivethingVo } from '../LivethingVo';
import { durationOf, STILL } from './Action';
import { LivethingFilterCtrl } from './LivethingFilterCtrl';

/** The part of `Livething` that is seen: where it looks, its pose, and the action that plays the pose. */
export abstract class PosedBodyBase extends Box {
  /** It stays after a reset, so that whoever still points at the body finds its unit dead. */
  vo: LivethingVo;
  /** The clips, drawn facing right. */
  protected abstract readonly figure: Box;
  private pose: PoseState = PoseState.STAND;
  private facing: DirState = DirState.RIGHT;
  private effectLayer: Box | undefined;
  private tints: LivethingFilterCtrl | undefined;
  /** Counted by the body itself, so that no rule waits for a picture and a display model needs no battle. */
  private actionTimeLeft = 0;
  private onActionEnd: (() => void) | undefined;

  constructor() {
    super();
    this.touchable = false;
  }

  /** Over the figure, with its origin on the ground below the figure's middle. */
  get upEffectLayer(): Box {
    this.effectLayer ??= this.add(new Box(), { x: this.figure.x, inLayout: false });
    return this.effectLayer;
  }

  get filterCtrl(): LivethingFilterCtrl {
    this.tints ??= new LivethingFilterCtrl([this.figure]);
    return this.tints;
  }

  /** From the body's position to the middle of its figure. */
  get buffEffectX(): number {
    return this.figure.x;
  }

  get dir(): DirState {
    return this.facing;
  }

  set dir(value: DirState) {
    this.facing = value;
    this.figure.scaleX = value === DirState.RIGHT ? 1 : -1;
  }

  get poseState(): PoseState {
    return this.pose;
  }

  /** An attack that is set this way repeats until the next pose. The fallen take no other. */
  set poseState(value: PoseState) {
    if (value === this.pose || (this.pose === PoseState.DEAD && this.vo.isDead)) return;
    if (value === PoseState.DEAD) this.takePose(value, () => this.playDeadEnd());
    else this.takePose(value);
  }

  /** Plays the frames of an action. `onEnd` comes after the time that the table gives it, unless another has begun. */
  playAction(action: string, loop = false, onEnd?: () => void): void {
    const frames = this.framesOf(action);
    this.actionTimeLeft = durationOf(frames);
    this.onActionEnd = onEnd;
    this.startClips(action, frames, loop);
    this.drawClips(0);
  }

  protected abstract startClips(action: string, frames: ModelFrameConfigVo, loop: boolean): void;

  /** Shows the frames that are due after that many more ms. */
  protected abstract drawClips(ms: number): void;

  /** The death animation is over. */
  protected abstract playDeadEnd(): void;

  /** A pose with an end plays once. */
  protected takePose(pose: PoseState, onEnd?: () => void): void {
    this.pose = pose;
    this.playAction(pose, !onEnd, onEnd);
  }

  protected framesOf(action: string): ModelFrameConfigVo {
    const models = ModelManager.getInstance();
    const { clothModel } = this.vo;
    return models.getModelFrame(clothModel, action) ?? models.getModelFrame(clothModel, PoseState.STAND) ?? STILL;
  }

  protected turnTo({ x }: Readonly<Point>): void {
    if (x !== this.x) this.dir = x > this.x ? DirState.RIGHT : DirState.LEFT;
  }

  protected stepAction(rate: number): void {
    this.tints?.update();
    // Like every clip it counts a frame rounded up, where battle time rounds down.
    this.drawClips(Math.ceil(1000 / LayerManager.frameRate) * rate);
    const { onActionEnd } = this;
    if (!onActionEnd) return;
    this.actionTimeLeft -= LayerManager.frameTime * rate;
    if (this.actionTimeLeft > 0) return;
    this.onActionEnd = undefined;
    onActionEnd();
  }

  protected clearLook(): void {
    this.onActionEnd = undefined;
    this.tints?.reset();
    if (this.effectLayer) FightEffect.clearLayer(this.effectLayer);
    this.effectLayer?.removeFromParent();
    this.effectLayer = undefined;
    this.resetLook();
    this.touchable = false;
  }
}
