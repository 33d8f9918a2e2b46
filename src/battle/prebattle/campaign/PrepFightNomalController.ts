/*
 * Joins the campaign's manager and panel to the shared selection flow and adds the tutorial at
 * three points: the opening, each change of the selection, and the end of the story before one
 * city's fight.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { StoryConst } from '#guide/story/StoryConst';
import { PrepFightBaseController } from '../PrepFightBaseController';
import { dueAttack, guideAfterPick } from './attackGuide';
import { PrepFightNomalManager } from './PrepFightNomalManager';
import { PrepFightNomalPanel } from './PrepFightNomalPanel';

/** Runs the army selection of the campaign, with the tutorial's part in it. */
export class PrepFightNomalController extends PrepFightBaseController<PrepFightNomalManager, PrepFightNomalPanel> {
  constructor() {
    super(PrepFightNomalManager.getInstance(), PrepFightNomalPanel);
  }

  static getInstance(): PrepFightNomalController {
    return singleton(PrepFightNomalController);
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.CLOSE_STORY, ({ data }) => {
      // Goes straight to the fight, because the button's own handler would start the story again.
      // A panel closed in the meantime is left alone.
      if (data === StoryConst.STORY_INDEX_45 && this.gPanel?.isPop) this.gPanel.gotoFight();
    });
  }

  protected override openPanel(): void {
    // Must come before the panel opens, so that it starts from the empty selection.
    if (dueAttack()?.startsEmpty) this.gMgr.setSeletedList([]);
    super.openPanel();
  }

  protected override onSelectMasterChangeHandler(generalId: number, state: number): void {
    super.onSelectMasterChangeHandler(generalId, state);
    if (this.gPanel) guideAfterPick(this.gPanel.gBtnFight);
  }
}
