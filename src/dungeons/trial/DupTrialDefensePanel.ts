/*
 * Reads the manager at each opening and keeps the stage's id, so that a later tap on the fight
 * button starts the stage that was shown, even if the record has moved on meanwhile.
 */
import { Image } from '#core/lib/Image';
import { PrepFightBattleConst } from '#protocol';
import { DupDefenseBasePanel } from '../map/DupDefenseBasePanel';
import { openSelection } from '../stageParts/controls';
import { DupTrialManager } from './DupTrialManager';

/** The defenders and awards of the trial's stage, as they are when it opens. */
export class DupTrialDefensePanel extends DupDefenseBasePanel {
  private passedStamp: Image;
  private stageId: number | undefined;

  protected override configUI(): void {
    super.configUI();
    this.passedStamp = this.add(new Image('dupSkin_json.haspass_png'), { x: 297, y: 430, scale: 1.5, visible: false });
  }

  protected override active(): void {
    const { record, shownStage } = DupTrialManager.getInstance();
    if (!record || !shownStage) return;
    this.stageId = shownStage.id;
    // A `currentId` of 0 means that no stage is left to fight: the last one is then shown with the
    // stamp and without the button.
    this.passedStamp.visible = record.currentId === 0;
    this.fightButton.visible = record.currentId !== 0;
    this.showDefenders(shownStage.dupGrade);
    this.showDrops(shownStage.show_award);
  }

  protected onFight(): void {
    if (this.stageId) openSelection(PrepFightBattleConst.BATTLE_TYPE_DUP_TRIAL, this.stageId);
  }
}
