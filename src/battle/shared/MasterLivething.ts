/*
 * Draws a general as layered clips, with his title, battle marks, afterimages and marching sound.
 * `create` takes a body from the pool and hands it a record; `updateModel` then chooses the
 * sheets, `startClips` sets up an action, and `drawClips` advances it by the elapsed time.
 * `playWithRate` separates a body in battle from a mere display model: the offset, the marks, the
 * march sound and the arrival event depend on it. `clear` undoes what a use has left behind, so
 * that the body can serve again.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Pool } from '#core/lib/Pool';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { Box, type Point } from '#engine';
import { Title } from '#ui/widgets/Title';
import { AIFactory } from '../ai/aiFactory';
import { Action, frameCount, STILL } from '../field/bodies/Action';
import { AfterImages } from '../field/bodies/AfterImages';
import { BodyClip } from '../field/bodies/BodyClip';
import { MasterMarks } from '../field/bodies/MasterMarks';
import { Livething } from '../field/Livething';
import { LivethingVo } from '../field/LivethingVo';
import { ModelConst } from '../ModelConst';
import { type ModelFrameConfigVo, ModelManager } from '../ModelManager';
import { PoseState } from './PoseState';

const MARCH_SOUND = 'battle_move';

class IdleGenerals extends Pool<MasterLivething> {
  constructor() {
    super(() => new MasterLivething());
  }
}

/** A general's body. As a display model: `create(vo, false, true)`, then `step` in every frame, at last `reset`. */
export class MasterLivething extends Livething {
  /** In a battle his figure stands this far behind his position, so that two generals on adjacent tiles do not overlap. */
  static readonly BODY_TX = 40;

  /**
   * Children are drawn in the order they are added: afterimages at the back, then horse, item,
   * weapon and body.
   */
  protected readonly figure = this.add(new Box());
  private readonly afterImages = this.figure.add(new AfterImages());
  private readonly horse = this.figure.add(new BodyClip());
  private readonly item = this.figure.add(new BodyClip());
  private readonly weapon = this.figure.add(new BodyClip());
  private readonly body = this.figure.add(new BodyClip());
  /**
   * These clips share one frame number, while the horse runs an action of its own.
   */
  private readonly rider = [this.item, this.weapon, this.body];
  private readonly title = this.add(new Title(), { y: -145 });
  private marks: MasterMarks | undefined;
  private action = new Action(STILL, true);
  private horseAction = this.action;
  /** How the next action is to be played. */
  private nextStrike: { time?: number; withShadow?: boolean } = {};
  private leavesShadow = false;
  private isMarchHeard = false;

  static get POOL(): Pool<MasterLivething> {
    return singleton(IdleGenerals);
  }

  static create(vo: LivethingVo, playWithRate = false, withoutAi = false): MasterLivething {
    const body = MasterLivething.POOL.take();
    const shift = vo.isAttacker ? -MasterLivething.BODY_TX : MasterLivething.BODY_TX;
    // Set before `create`, because `addEvents` passes `figure.x` on to the marks. An attacker in
    // battle stands at -40, a defender at 40, a display model at 0.
    body.figure.x = body.title.x = playWithRate ? shift : 0;
    body.create(vo, withoutAi ? undefined : AIFactory.getInstance().masterAI(vo), playWithRate);
    return body;
  }

  static cache(body: MasterLivething): void {
    MasterLivething.POOL.release(body);
  }

  cache(): void {
    MasterLivething.cache(this);
  }

  override doAttack<P extends unknown[]>(
    point?: Readonly<Point> | null,
    callback?: ((...params: P) => void) | null,
    params?: P | null,
    owner?: unknown,
    actionTime?: number,
    withShadow = false,
  ): void {
    // The base's `doAttack` takes neither value, so they reach `startClips` through this field.
    // That works only while the base starts the clips during the call, since the field is emptied
    // right after it and later actions fall back to their table delays.
    this.nextStrike = { time: actionTime, withShadow };
    super.doAttack(point, callback, params, owner);
    this.nextStrike = {};
  }

  protected override addEvents(): void {
    super.addEvents();
    // A display model gets no marks, which is why `clear` treats them as optional.
    if (!this.playWithRate) return;
    const { vo } = this;
    const marks = new MasterMarks(this, vo, this.figure.x);
    this.marks = marks;
    for (const change of [LivethingVo.SHOW_HP_CHANGE, LivethingVo.HP_MAX_CHANGE]) {
      this.listeners.push(vo.addEventListener(change, marks.redraw, marks));
    }
  }

  protected updateModel(): void {
    const { vo } = this;
    this.horse.setSheet(ModelConst.getHorseURL(vo));
    this.item.setSheet(ModelConst.getItemURL(vo));
    this.weapon.setSheet(ModelConst.getWeaponURL(vo));
    this.body.setSheet(ModelConst.getClothURL(vo));
    this.title.setId(vo.title);
  }

  protected startClips(action: string, frames: ModelFrameConfigVo, loop: boolean): void {
    const { time, withShadow = false } = this.nextStrike;
    // A given time is spread over the frames: 600 ms over 8 frames gives 75 ms each. Without a
    // time, or with 0, the delay from the table applies.
    const delayFor = (run: ModelFrameConfigVo) => (time ? Math.floor(time / frameCount(run)) : run.delay);
    const horseFrames = (name: string) => ModelManager.getInstance().getHorseModelFrame(this.vo.showHorseModel, name);
    // A horse without this action stands, and where there are no frames for standing either, it
    // uses `STILL`.
    const gait = horseFrames(action) ?? horseFrames(PoseState.STAND) ?? STILL;
    this.action = new Action(frames, loop, delayFor(frames));
    // The delay is worked out from the horse's own frame count, so with a given time it finishes
    // about when the rider does: 600 ms over 6 frames gives 100 ms each.
    this.horseAction = new Action(gait, loop, delayFor(gait));
    this.leavesShadow = withShadow;
    // Any other action passes false here and so ends this body's march sound.
    this.soundMarch(action === PoseState.MOVE && this.playWithRate && this.vo.isAttacker);
  }

  protected drawClips(ms: number): void {
    const frame = this.action.advance(ms);
    for (const clip of this.rider) clip.show(frame);
    this.horse.show(this.horseAction.advance(ms));
    // Runs after the clips have been given this step's frame, so the trail is fed from the current
    // picture.
    if (this.leavesShadow) this.afterImages.trail(this.rider, ms);
  }

  protected override moveComplete(): void {
    super.moveComplete();
    // Only an attacker in battle reports his arrival to the rest of the game; defenders and
    // display models stay silent.
    if (this.playWithRate && this.vo.isAttacker) GameDispatcher.getInstance().emit(EventName.ATTACKER_MOVE_COMPLETE);
  }

  /** He stays where he fell until the reset. */
  protected playDeadEnd(): void {
    this.emit(Livething.DEAD);
  }

  protected override clear(): void {
    super.clear();
    // A body put away in mid-march would otherwise leave its sound playing.
    this.soundMarch(false);
    this.afterImages.reset();
    for (const clip of [this.horse, ...this.rider]) clip.setSheet('');
    this.title.reset();
    this.marks?.remove();
    this.marks = undefined;
  }

  private soundMarch(isMarching: boolean): void {
    // Acts on a change only, so repeated move actions do not restart the sound, and a body that
    // was not marching does not stop it.
    if (isMarching === this.isMarchHeard) return;
    this.isMarchHeard = isMarching;
    if (isMarching) SoundUtil.playEffectSound(MARCH_SOUND);
    else SoundUtil.stopEffectSound(MARCH_SOUND);
  }
}
