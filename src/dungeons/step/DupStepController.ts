/*
 * Opens the step dungeon's view on an event, provided the dungeon is open, and asks for its
 * ranking each time.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { DupConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { dupGuides } from '../guides/dupGuides';
import { isDupOpen } from '../main/dupGates';
import { DupRankedControllerBase } from '../rank/DupRankedControllerBase';
import { DupStepManager } from './DupStepManager';
import { DupStepView } from './DupStepView';
import { word } from './stepTexts';

/** Opens the step dungeon and keeps its ranking. */
export class DupStepController extends DupRankedControllerBase {
  /**
   * The type and the manager are what this class adds to the shared ranking base.
   */
  protected readonly dupType = DupConst.TYPE_STEP;
  protected readonly manager = DupStepManager.getInstance();

  static getInstance(): DupStepController {
    return singleton(DupStepController);
  }

  protected override listNotification(): void {
    // The base's own listeners are kept by this call; the opening event and the guide's entry
    // watch come on top.
    super.listNotification();
    this.on(EventName.OPEN_DUP_STEP_PANEL, this.openView);
    dupGuides.step.watchEntry();
  }

  private openView(): void {
    // Checked here and not by the sender of the event, so a closed dungeon gets a message, with
    // neither a view nor a request for the ranking.
    if (!isDupOpen(this.dupType)) {
      Message.show(word('notOpen'));
      return;
    }
    singleton(DupStepView).open();
    this.requestRank();
  }
}
