import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { battleStep } from './battleTime';
import { FightRenderTimer } from './FightRenderTimer';
import { TimerVo } from './TimerVo';

/** Time-outs in battle time: they follow the play rate, stand still in a pause and end with the battle. */
export class FightTimeOut {
  /** Set since the last step; they count from the next one. */
  private readonly added = new Map<number, TimerVo>();
  /** Those in battle time by rising id. */
  private readonly counting = new Map<number, TimerVo>();
  private lastId = 0;

  /** What has yet to fire. */
  static get pending(): TimerVo[] {
    const { counting, added } = singleton(FightTimeOut);
    return [...counting.values(), ...added.values()];
  }

  /** Takes its turn within the tick now, so that the turn does not depend on when a picture first needs a time-out. */
  static start(): void {
    const timeOuts = singleton(FightTimeOut);
    const timer = FightRenderTimer.getInstance();
    if (!timer.has(timeOuts, timeOuts.step)) timer.add(1, 0, timeOuts, timeOuts.step);
  }

  /** Gives the id for `clearTimeout`, never 0. */
  static setTimeout<P extends unknown[]>(
    callBack: (...param: NoInfer<P>) => void,
    owner: unknown,
    delay: number,
    ...param: P
  ): number {
    return singleton(FightTimeOut).add(new TimerVo(callBack, owner, delay, param));
  }

  /** As `setTimeout`, but at normal speed whatever the rate, and through a pause. */
  static setTimeoutWithoutRate<P extends unknown[]>(
    callBack: (...param: NoInfer<P>) => void,
    owner: unknown,
    delay: number,
    ...param: P
  ): number {
    return singleton(FightTimeOut).add(new TimerVo(callBack, owner, delay, param, true));
  }

  static clearTimeout(id: number): void {
    const { added, counting } = singleton(FightTimeOut);
    added.delete(id);
    counting.delete(id);
  }

  /** Ids start at 1 again, so an id of the last battle must not be cleared afterwards. */
  static reset(): void {
    const timeOuts = singleton(FightTimeOut);
    timeOuts.added.clear();
    timeOuts.counting.clear();
    timeOuts.lastId = 0;
    FightRenderTimer.remove(timeOuts, timeOuts.step);
  }

  private add(timeOut: TimerVo): number {
    if (this.lastId === 0) FightTimeOut.start();
    this.added.set(++this.lastId, timeOut);
    return this.lastId;
  }

  private step(): void {
    const scaled = battleStep();
    for (const [id, timeOut] of this.counting) {
      const elapsed = timeOut.withoutRate ? LayerManager.frameTime : scaled;
      // Not even a time-out of 0 ms fires in a pause.
      if (elapsed === 0) continue;
      timeOut.delay -= elapsed;
      if (timeOut.delay > 0) continue;
      this.counting.delete(id);
      timeOut.fire();
    }
    for (const [id, timeOut] of this.added) {
      // Else a pause would bring it forward by a tick, and change the fight.
      if (scaled === 0 && !timeOut.withoutRate) continue;
      this.added.delete(id);
      this.counting.set(id, timeOut);
    }
  }
}
