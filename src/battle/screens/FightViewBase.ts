import { BaseContainer } from '#ui/base/BaseContainer';
import { FightRenderTimer } from '../control/FightRenderTimer';

/** A view that works on the battle's ticks, for as long as it is on the stage. */
export class FightViewBase extends BaseContainer {
  /** Calls a method every `ticks` ticks, whatever the play rate; starting the same method again restarts it. */
  protected startTicks(ticks: number, method: () => void): void {
    FightRenderTimer.add(ticks, 0, this, method);
    const timer = FightRenderTimer.getInstance();
    const view = this;
    this.whileActive({
      get live() {
        return timer.has(view, method);
      },
      cancel: () => this.stopTicks(method),
    });
  }

  protected stopTicks(method: () => void): void {
    FightRenderTimer.remove(this, method);
  }
}
