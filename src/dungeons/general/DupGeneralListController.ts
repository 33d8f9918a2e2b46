/*
 * Connects the general dungeon to the rest of the game: events open its panels, and server
 * messages feed its manager. The views are fetched only when they are needed, while the manager is
 * held from the start.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { DupConst, M_DUP_GENERAL_DATA, M_DUP_GENERAL_UPDATE } from '#protocol';
import { Message } from '#ui/base/Message';
import { dupGuides } from '../guides/dupGuides';
import { isDupOpen } from '../main/dupGates';
import { DupGeneralChapterPanel } from './DupGeneralChapterPanel';
import { DupGeneralManager } from './DupGeneralManager';
import { DupGeneralView } from './DupGeneralView';
import { word } from './generalTexts';

/** Keeps the generals' records, and opens the list of generals and a general's chapters. */
export class DupGeneralListController extends Controller {
  private readonly manager = DupGeneralManager.getInstance();

  static getInstance(): DupGeneralListController {
    return singleton(DupGeneralListController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DUP_GENERAL_PANEL, () => {
      // The gate is checked here, so whoever emits the event need not know whether the dungeon is
      // open.
      if (isDupOpen(DupConst.TYPE_GENERAL)) singleton(DupGeneralView).open();
      else Message.show(word('notOpen'));
    });
    this.manager.addEventListener(DupGeneralManager.OPEN_CHAPTER_PANEL, ({ data }) => {
      const panel = singleton(DupGeneralChapterPanel);
      // Must come before `open`, as the panel works with this general as soon as it becomes
      // active.
      panel.setData(data.tid);
      panel.open();
    });
    dupGuides.general.watchEntry();
  }

  protected override registerMsgHandler(): void {
    // This message replaces all records, whereas the update below sets that of a single general.
    this.onMsgAfterConfig(M_DUP_GENERAL_DATA, (message) => this.manager.parseMsgData(message));
    this.onMsgAfterConfig(M_DUP_GENERAL_UPDATE, (message) => this.manager.parseMsgUpdateData(message));
  }
}
