import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

/** A passive skill that is only its buffs: it gives them when the fight starts. */
export class StartBuffExecutor extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.START_FIGHT];

  protected execute(): void {
    this.executeAddBuff();
  }
}
