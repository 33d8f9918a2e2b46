import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { prepWord } from '../../prepTexts';
import { kindWord } from '../kindTexts';

/** The army selection of the arena; the defence team is only saved. */
export class PrepFightArenaReplacePanel extends PrepFightBasePanel {
  protected override active(): void {
    super.active();
    this.gBtnFight.label = this.gMgr.currCity > 0 ? prepWord('fight') : kindWord('save');
  }
}
