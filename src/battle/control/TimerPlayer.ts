import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { FightRenderTimer } from './FightRenderTimer';
import { TimerVo } from './TimerVo';

/** The time-outs of all instances, in the order in which they were set. */
class RunningTimeOuts {
  readonly entries = new Set<TimerVo>();

  step(): void {
    for (const entry of this.entries) {
      entry.delay -= LayerManager.frameTime;
      if (entry.delay > 0) continue;
      entry.fire();
      TimerPlayer.clearTimeout(entry);
    }
  }
}

/** One owner's time-outs on the battle's frames. They ignore the play rate, so no rule may wait for one. */
export class TimerPlayer {
  private own: TimerVo[] = [];

  static setTimeout(entry: TimerVo): void {
    const running = singleton(RunningTimeOuts);
    if (running.entries.size === 0) FightRenderTimer.add(1, 0, running, running.step);
    running.entries.add(entry);
  }

  static clearTimeout(entry: TimerVo): void {
    const running = singleton(RunningTimeOuts);
    running.entries.delete(entry);
    if (running.entries.size === 0) FightRenderTimer.remove(running, running.step);
  }

  /** For the battle reset: one entry left in the list would keep the step off the emptied frame clock for good. */
  static resetAll(): void {
    for (const entry of singleton(RunningTimeOuts).entries) TimerPlayer.clearTimeout(entry);
  }

  setTimeout<P extends unknown[]>(
    callBack: (...param: NoInfer<P>) => void,
    owner: unknown,
    delay: number,
    ...param: P
  ): void {
    const entry = new TimerVo(callBack, owner, delay, param, true);
    this.own.push(entry);
    TimerPlayer.setTimeout(entry);
  }

  /** Cancels what this instance has set. */
  reset(): void {
    for (const entry of this.own) TimerPlayer.clearTimeout(entry);
    this.own = [];
  }
}
