import { IntellectMasterAI } from './IntellectMasterAI';
import { SkillOrder } from './skillChoice';

/** A commander: he stays behind his army, and saves his dearest skills, until the army is gone. */
export class MarshalMasterAI extends IntellectMasterAI {
  override tryRunAIAction(): void {
    this.holdBack(this.hasSoldiers);
  }

  override tryToUseSkill(): boolean {
    return super.tryToUseSkill(this.hasSoldiers ? SkillOrder.CHEAPEST_FIRST : SkillOrder.DEAREST_FIRST);
  }
}
