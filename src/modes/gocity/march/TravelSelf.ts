/*
 * Moves one of the player's generals along his lane. create takes him from a pool, ready or start
 * places him, and wander then keeps choosing the next target whenever a walk ends. A fight breaks
 * that chain, and playAttack takes it up again after its delay.
 */
import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { Effect } from '#ui/effect/Effect';
import { MarcherBase } from './MarcherBase';
import { basePace } from './pace';

const ARRIVAL_EFFECT = 70002;
const FADE_MS = 1000;
const FIGHT_MS = 1300;

class IdleGenerals extends Pool<TravelSelf> {
  constructor() {
    super(() => new TravelSelf());
  }
}

/** One of the player's generals on the march. */
export class TravelSelf extends MarcherBase {
  static create(row: number, tid: number): TravelSelf {
    const general = singleton(IdleGenerals).take();
    general.row = row;
    general.addGeneral(tid, true);
    return general;
  }

  /** Appears at the head of his lane. */
  ready(): void {
    this.set({ x: 330 - 15 * this.row, alpha: 0 });
    this.startTween(this).to({ alpha: 1 }, FADE_MS);
    const effect = Effect.createEffect(ARRIVAL_EFFECT);
    effect.set({ scaleX: 2, scaleY: 1.5 }).needPlay = true;
    this.startEffect(effect, -25, 0);
  }

  /** Has been on the way for a while. */
  start(): void {
    this.set({ x: 60, alpha: 1 });
  }

  /** Wanders to and fro, for good. */
  wander(): void {
    // Below 500 he goes forward, above 700 back, and in between either is equally likely. With a
    // base pace of 6 he advances at 6 to 10 and returns at 3 to 5, slower than the land.
    const goesOn = this.x < 500 || (this.x <= 700 && Math.random() < 0.5);
    const target = goesOn ? 800 + 400 * Math.random() : 60 + 300 * Math.random();
    const pace = goesOn ? basePace() + 4 * Math.random() : basePace() - 2 * Math.random() - 1;
    this.walkTo(target, pace).call(this.wander, this);
  }

  playAttack(): void {
    this.strike();
    this.after(FIGHT_MS, this.wander);
  }

  override dispose(): void {
    this.removeFromParent();
    // Drops his figure and pending timeouts before the pool can hand him out again.
    this.reset();
    singleton(IdleGenerals).release(this);
  }
}
