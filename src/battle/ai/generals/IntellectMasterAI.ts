import { MasterAICtrl } from './MasterAICtrl';

/** A scholar: he stays in his place while he can pay for every skill. */
export class IntellectMasterAI extends MasterAICtrl {
  override tryRunAIAction(): void {
    this.holdBack(this.checkHasSkillUse());
  }
}
