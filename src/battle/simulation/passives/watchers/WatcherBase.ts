import { battleStep } from '../../../control/battleTime';
import { FightRenderTimer } from '../../../control/FightRenderTimer';
import { LivethingVo } from '../../../field/LivethingVo';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

/** A general's passive skill that watches the battle from its start to its end, also after the general's death. */
export abstract class WatcherBase extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.START_FIGHT];

  protected override readonly isWatcher = true;
  /** Its buffs, or its effect, are on. */
  protected hasExecute = false;

  override reset(): void {
    this.owner.removeEventListener(LivethingVo.UPDATE_ATTR, this.onAttChangeHandler, this);
    FightRenderTimer.remove(this, this.onFrame);
    super.reset();
  }

  /** Runs `onChangeHandler` now and in every tick. */
  protected watchFrames(): void {
    FightRenderTimer.add(1, 0, this, this.onFrame);
    this.onChangeHandler(0);
  }

  /** Runs `onAttChangeHandler` now and after every change of an attribute of the owner, its own changes included. */
  protected watchAttributes(): void {
    this.owner.addEventListener(LivethingVo.UPDATE_ATTR, this.onAttChangeHandler, this);
    this.onAttChangeHandler();
  }

  protected onChangeHandler(_elapsed: number): void {}

  protected onAttChangeHandler(): void {}

  /** Gives or takes the skill's buffs, when they are not that way yet. */
  protected switchBuffs(on: boolean): void {
    if (on === this.hasExecute) return;
    this.hasExecute = on;
    if (on) this.executeAddBuff();
    else this.executeRemoveBuff();
  }

  private onFrame(): void {
    const elapsed = battleStep();
    // The length of a pause must not change the fight.
    if (elapsed > 0) this.onChangeHandler(elapsed);
  }
}
