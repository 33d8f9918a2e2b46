import { FightTimeOut } from '../control/FightTimeOut';

/** Something of a battle that waits in battle time, and stops waiting when it is reset. */
export class TimeOutExecutor {
  private readonly timeouts = new Set<number>();

  reset(): void {
    for (const id of this.timeouts) FightTimeOut.clearTimeout(id);
    this.timeouts.clear();
  }

  protected setTimeout(callback: () => void, delay: number): void {
    const fire = () => {
      this.timeouts.delete(id);
      callback();
    };
    const id: number = FightTimeOut.setTimeout(fire, this, delay);
    this.timeouts.add(id);
  }
}
