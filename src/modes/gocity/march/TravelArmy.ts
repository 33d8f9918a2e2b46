/*
 * Runs a band of enemies in a loop: start musters it at the right edge, advance walks it to the
 * left, and arriving or being beaten leads back to start. TravelModelView calls playAttack when a
 * general is near. Disposed bands wait in a pool for create to take them again.
 */
import { PoseState } from '#battle/shared/PoseState';
import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { TravelManager } from '../TravelManager';
import { MarcherBase } from './MarcherBase';
import { basePace } from './pace';

const START_X = 1380;
const FADE_MS = 300;
const DEATH_MS = 700;
const DEAD_MS = 500;
const TROOPS = 5;

/** Templates that come without soldiers. */
const isLoner = (tid: number) => tid >= 20000 && tid <= 20002;
/** A whole number below `count`. */
const draw = (count: number) => Math.floor(Math.random() * count);

class IdleArmies extends Pool<TravelArmy> {
  constructor() {
    super(() => new TravelArmy());
  }
}

/** A band of enemies that comes along a lane; once it is beaten, the next one sets out. */
export class TravelArmy extends MarcherBase {
  static create(row: number): TravelArmy {
    const army = singleton(IdleArmies).take();
    army.row = row;
    army.start();
    return army;
  }

  start(isDelayed = false): void {
    // Clears the bodies, timeouts and tweens of the previous round first; otherwise muster would
    // add new figures to the old ones.
    this.reset();
    this.set({ x: START_X, alpha: 0 });
    this.muster();
    // Waits 1 to 4 whole seconds.
    if (isDelayed) this.after(1000 * (draw(4) + 1), this.advance);
    else this.advance();
  }

  advance(): void {
    // Always faster than the land: with a base pace of 6 it walks 7 to 11 pixels a frame.
    this.walkTo(0, draw(5) + basePace() + 1).call(() => this.start());
    this.startTween(this).to({ alpha: 1 }, FADE_MS);
  }

  playAttack(): void {
    this.strike();
    this.after(DEATH_MS, () => {
      this.poseState = PoseState.DEAD;
    });
    this.after(DEATH_MS + DEAD_MS, () => {
      this.startTween(this)
        .to({ alpha: 0 }, FADE_MS)
        .call(() => this.start(true));
    });
  }

  override dispose(): void {
    this.removeFromParent();
    this.reset();
    singleton(IdleArmies).release(this);
  }

  /** Soldiers, a general, or both. */
  private muster(): void {
    // Below 2 come soldiers alone, from 2 to 4 a general with soldiers behind him unless he is a
    // loner, and from 4 a general alone.
    const kind = 10 * Math.random();
    if (kind < 2) {
      this.addSoldiers(0);
      return;
    }
    const [tid] = TravelManager.getInstance().getRandomGeneralList(1);
    this.addGeneral(tid, false, isLoner(tid) ? 50 : 0);
    if (kind < 4 && !isLoner(tid)) this.addSoldiers(110);
  }

  /** In two staggered ranks. */
  private addSoldiers(startX: number): void {
    const troopId = draw(TROOPS) + 1;
    const count = 2 * (draw(3) + 1);
    for (let n = 0; n < count; n++) {
      const rank = n % 2;
      // From startX 0 the first three stand at (0, -32), (12.5, -5) and (35, -32).
      this.addSoldier(troopId, startX + (35 * n) / 2 - 5 * rank, 27 * rank - 32);
    }
  }
}
