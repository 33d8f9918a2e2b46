import { MasterAICtrl } from './MasterAICtrl';

/** A martial general: he rides at the enemy from the start. */
export class AttackMasterAI extends MasterAICtrl {
  override tryRunAIAction(): void {
    this.charge();
  }
}
