/*
 * Lists the score bands with their awards and states in a note where the player stands. Both are
 * filled from DefenseGuessManager when the panel becomes active.
 */
import { DefenseStateType } from '#protocol';
import { Label } from '#ui/widgets/Label';
import { RankAwardPanelBase } from '../../common/panels/RankAwardPanelBase';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessAwardItem } from './DefenseGuessAwardItem';
import { DefenseGuessManager } from './DefenseGuessManager';
import { word } from './guessTexts';

/** What each score earns, and where the player's own stands. */
export class DefenseGuessAwardPanel extends RankAwardPanelBase<DefenseGuessAwardItem> {
  constructor() {
    super({
      title: 'guessAward',
      rowClass: DefenseGuessAwardItem,
      placeHeading: word('band'),
      awardHeading: word('award'),
      listHeight: 408,
    });
    // Takes its y from the base's note, so that both texts stand at the same height.
    this.table.add(new Label(word('awardNote')), { right: 15, y: this.note.y, size: 20, textColor: 0x8799b4 });
  }

  protected override active(): void {
    const manager = DefenseGuessManager.getInstance();
    this.table.show(manager.awardList);
    // potentialScore adds the gain of each bet without asking whether it has been settled, so it
    // fits only while the event goes on; afterwards the plain score is shown.
    const isOver = DefenseManager.getInstance().actState === DefenseStateType.UnOpen;
    this.note.htmlText = isOver
      ? word('ownFinalScore', manager.myScore)
      : word('ownPotentialScore', manager.potentialScore);
  }
}
