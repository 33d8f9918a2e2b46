/*
 * Walks one general's figure along a road with one tween per stride. goOn asks strideAt which
 * stride the clock implies, take puts the figure there and tweens it to the stride's end, and the
 * end of the tween calls goOn again until no stride is left. An update of the general, or the
 * stage becoming active again, enters the same loop from outside. setData has to come before the
 * item becomes active, since active reads the general.
 */
import { LivethingVo } from '#battle/field/LivethingVo';
import { DirState } from '#battle/shared/DirState';
import { MasterLivething } from '#battle/shared/MasterLivething';
import { PoseState } from '#battle/shared/PoseState';
import { GameManager } from '#core/app/GameManager';
import { type Point, Stage, stage, type Tween } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MeleeGeneralVo } from '../MeleeGeneralVo';
import { MeleeManager } from '../MeleeManager';
import { STRIDE_SECONDS, type Stride, strideAt } from './stride';

const SCALE = 0.8;
/** He does not jump over less than so many pixels, but makes up for them on his way. */
const LEAST_JUMP = 60;

/** One of the player's generals on a road. The server's clock says where he is, so that nothing can hold him up. */
export class MeleeMoveItem extends BaseContainer {
  private vo: MeleeGeneralVo;
  private figure: MasterLivething | undefined;
  private walk: Tween | undefined;

  setData(general: MeleeGeneralVo): void {
    this.vo = general;
  }

  protected override configUI(): void {
    this.touchable = false;
  }

  protected override active(): void {
    this.listen(this.vo, MeleeGeneralVo.UPDATE, this.goOn);
    // A tween stands still while the page does.
    this.listen(stage, Stage.ACTIVATE, this.goOn);
    this.startFrameTimer(1, () => this.figure?.step());
    this.goOn();
  }

  protected override deActive(): void {
    this.undress();
  }

  private goOn(): void {
    // The old tween has to go first, or two of them would pull at him and each would call goOn at
    // its end.
    this.walk?.cancel();
    const { sourceCity, targetCity, beginTime } = this.vo;
    const road = MeleeManager.getInstance().getRoadList(sourceCity, targetCity) ?? [];
    // beginTime is in seconds, so the milliseconds are divided. At 4.5 s after the start he is on
    // the second stride with a fraction of 0.5.
    const stride = strideAt(road, GameManager.getInstance().clientMSTime / 1000 - beginTime);
    if (stride) this.take(stride);
    else this.undress();
  }

  private take({ from, to, fraction }: Stride): void {
    // A stride straight up or down counts as left, since only a greater x is right.
    const isRight = to.x > from.x;
    this.figure ??= this.dress(isRight);
    if (this.figure) this.figure.dir = isRight ? DirState.RIGHT : DirState.LEFT;
    this.place({ x: from.x + (to.x - from.x) * fraction, y: from.y + (to.y - from.y) * fraction });
    // The time left sets the pace, not the distance. At a fraction of 0.5 the tween takes 1500 ms
    // even if place left him a little off, so he still reaches the point on time.
    this.walk = this.startTween<MeleeMoveItem>(this)
      .to({ x: to.x, y: to.y }, STRIDE_SECONDS * (1 - fraction) * 1000)
      .call(this.goOn, this);
  }

  private place({ x, y }: Point): void {
    // A coordinate of 0 is taken for not yet placed. Otherwise both axes are added up: 40 px
    // across and 20 px down make 60, which is a jump.
    const isPlaced = this.x !== 0 && this.y !== 0;
    if (!isPlaced || Math.abs(x - this.x) + Math.abs(y - this.y) >= LEAST_JUMP) this.move(x, y);
  }

  /**
   * Without master data for the id there is no figure. The item still moves on, and take tries
   * again at the next stride.
   */
  private dress(isAttacker: boolean): MasterLivething | undefined {
    const general = MasterManager.getInstance().getMasterVoById(this.vo.generalId);
    if (!general) return undefined;
    const look = Object.assign(new LivethingVo(), { isAttacker });
    look.setMasterBaseData(general);
    const figure = this.add(MasterLivething.create(look, false, true), { x: 0, y: 0, scale: SCALE });
    figure.poseState = PoseState.MOVE;
    return figure;
  }

  private undress(): void {
    this.figure?.reset();
    // Forgotten here so that take dresses a new figure instead of using the one that was reset.
    this.figure = undefined;
  }
}
