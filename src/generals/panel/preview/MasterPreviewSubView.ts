/*
 * Gives RosterPageBase what is particular to generals: the cell class, the entries of a type, the
 * text for an empty list and the count. The count is the manager's total, whatever type is being
 * shown.
 */
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { MasterPreListItem } from '../../shared/MasterPreListItem';
import { RosterPageBase } from '../../shared/RosterPageBase';
import { word } from '../panelTexts';
import { rosterCount } from '../rosterCount';

/** The page of the player's generals. */
export class MasterPreviewSubView extends RosterPageBase<MasterVo> {
  protected override get cellClass() {
    return MasterPreListItem;
  }

  protected override get emptyText(): string {
    return word('noGeneralOfType');
  }

  protected override getEntries(type: number): MasterVo[] {
    return MasterManager.getInstance().getMasterListByType(type);
  }

  protected override getCountText(): string {
    return rosterCount();
  }

  /**
   * Changes to a general, the arrival of the list and changed flags share one handler, so the list
   * is refreshed the same way for each.
   */
  protected override active(): void {
    this.listen(MasterManager.getInstance(), MasterManager.EVENT_MASTER_UPDATE, this.updateSource);
    this.listen(MasterManager.getInstance(), MasterManager.MASTER_LIST_INIT, this.updateSource);
    this.listen(MasterFlagManager.getInstance(), MasterFlagManager.FLAG_VALUE_CHANGE, this.updateSource);
  }
}
