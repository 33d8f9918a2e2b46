/*
 * Shows a soldier as a single animated clip and recycles the bodies through one shared pool.
 * `create` takes a body from the pool, sets the figure's offset and hands the unit with its AI to
 * the inherited `create`. From then on `startClips` chooses the running action and `drawClips`
 * moves it on and shows the frame it gives. A body created with `playWithRate` also listens for
 * the end of the battle, to take its last pose.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import type { GameEvent } from '#engine';
import { AIFactory } from '../ai/aiFactory';
import { Action, STILL } from '../field/bodies/Action';
import { BodyClip } from '../field/bodies/BodyClip';
import { Livething } from '../field/Livething';
import type { LivethingVo } from '../field/LivethingVo';
import { ModelConst } from '../ModelConst';
import type { ModelFrameConfigVo } from '../ModelManager';
import { PoseState } from './PoseState';

/** In a battle every other rank is drawn this many pixels ahead, and the rest behind: a file would hide itself. */
const STAGGER = 9;

/**
 * A class of its own because `singleton` is handed a class, and this one brings its factory along.
 */
class IdleSoldiers extends Pool<SoldierLivething> {
  constructor() {
    super(() => new SoldierLivething());
  }
}

/** A soldier's body. As a display model: `create(vo, false, true)`, then `step` in every frame, at last `reset`. */
export class SoldierLivething extends Livething {
  protected readonly figure = this.add(new BodyClip());
  /**
   * Gives `drawClips` something to show before the first `startClips`.
   */
  private action = new Action(STILL, true);

  static get POOL(): Pool<SoldierLivething> {
    return singleton(IdleSoldiers);
  }

  static create(vo: LivethingVo, playWithRate = false, withoutAi = false): SoldierLivething {
    const body = SoldierLivething.POOL.take();
    // A soldier born on row 3 is shifted by 9, one on row 4 by -9.
    const shift = vo.bornTileY % 2 ? STAGGER : -STAGGER;
    // Written in both cases, since a body from the pool still has the offset of its last use.
    body.figure.x = playWithRate ? shift : 0;
    body.create(vo, withoutAi ? undefined : AIFactory.getInstance().soldierAI(), playWithRate);
    return body;
  }

  static cache(body: SoldierLivething): void {
    SoldierLivething.POOL.release(body);
  }

  cache(): void {
    SoldierLivething.cache(this);
  }

  protected override addEvents(): void {
    super.addEvents();
    if (!this.playWithRate) return;
    this.listeners.push(GameDispatcher.getInstance().addEventListener(EventName.FIGHT_FINISH, this.onFinish, this));
  }

  protected updateModel(): void {
    this.figure.setSheet(ModelConst.getClothURL(this.vo));
  }

  protected startClips(_action: string, frames: ModelFrameConfigVo, loop: boolean): void {
    // A new Action for each start, so the progress of the previous clip is not carried over.
    this.action = new Action(frames, loop);
  }

  protected drawClips(ms: number): void {
    this.figure.show(this.action.advance(ms));
  }

  protected playDeadEnd(): void {
    this.emit(Livething.DEAD);
    this.fadeAway();
  }

  protected override clear(): void {
    super.clear();
    this.figure.setSheet('');
  }

  private onFinish({ data: attackerLost }: GameEvent<boolean>): void {
    if (this.vo.isDead) return;
    this.stopMove();
    // With `attackerLost` true, an attacker compares true with true and stands, while a defender
    // compares false with true and cheers. With false it is the other way round.
    this.poseState = this.vo.isAttacker === attackerLost ? PoseState.STAND : PoseState.VICTORY;
  }
}
