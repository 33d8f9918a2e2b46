import { WatcherBase } from './WatcherBase';

/** Mana when the owner runs low. Values: how much, how many uses, and the level below which it acts. */
export class Executor_20043 extends WatcherBase {
  protected execute(): void {
    this.watchAttributes();
  }

  /** Every change of an attribute while the mana is low is a use, whether it gives mana or not. */
  protected override onAttChangeHandler(): void {
    const { damage_percent: mana, damage_percent_2: uses, damage_percent_3: level } = this.skillVo;
    if (this.owner.mp >= level) {
      this.hasExecute = false;
    } else if (this.countUse(uses) && !this.hasExecute) {
      this.hasExecute = true;
      this.addMp(mana);
    }
  }
}
