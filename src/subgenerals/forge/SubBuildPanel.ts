/*
 * Supplies the shared forge panel with what is particular to sub-generals: a strengthening tab, an
 * advance tab, the manager behind the forge and the column of equipment. The tab table passes an
 * item to the strengthening and advance managers, which decide whether a tab carries a dot and
 * whether the advance tab is offered. Once active, the panel also answers the roster's INIT_DATA
 * by having the record of the selected role completed.
 */
import { ForgePanelBase, type ForgeTab } from '#equipment/shared/forge/ForgePanelBase';
import { SubMasterManager } from '../roster/SubMasterManager';
import { SubBuildAdvanceManager } from './advance/SubBuildAdvanceManager';
import { SubBuildAdvanceView } from './advance/SubBuildAdvanceView';
import { SubBuildConst } from './SubBuildConst';
import { SubBuildEquipListView } from './SubBuildEquipListView';
import { SubBuildManager } from './SubBuildManager';
import { SubBuildStrengthManager } from './strength/SubBuildStrengthManager';
import { SubBuildStrengthView } from './strength/SubBuildStrengthView';

const TABS: readonly ForgeTab[] = [
  {
    page: SubBuildConst.VIEW_INDEX_STRENGTH,
    title: 'strength',
    View: SubBuildStrengthView,
    hasDot: (item) => SubBuildStrengthManager.getInstance().checkCanStrength(item),
  },
  {
    page: SubBuildConst.VIEW_INDEX_ADVANCE,
    title: 'advance',
    View: SubBuildAdvanceView,
    // The check for an item comes first, because `generalId` can only be read from one; without an
    // item the result is plain false and the manager is not asked.
    isOffered: (item) => !!item && SubBuildAdvanceManager.getInstance().isOpenFor(item.generalId),
    hasDot: (item) => SubBuildAdvanceManager.getInstance().checkCanAdvance(item),
  },
];

/** The forge of the sub-generals' equipment. */
export class SubBuildPanel extends ForgePanelBase {
  constructor() {
    super('subBuild');
  }

  protected override get forge(): SubBuildManager {
    return SubBuildManager.getInstance();
  }

  protected override get tabs(): readonly ForgeTab[] {
    return TABS;
  }

  protected override createColumn(): SubBuildEquipListView {
    return new SubBuildEquipListView();
  }

  protected override active(): void {
    super.active();
    this.listen(SubMasterManager.getInstance(), SubMasterManager.INIT_DATA, this.completeColumn);
  }

  /** A light record, as a reconnect may bring, does not say what the sub-general wears. */
  private completeColumn(): void {
    SubMasterManager.getInstance().completeRecord(this.forge.roleSelId);
  }
}
