/*
 * Supplies the shared list view with sub-generals, filtered by the kind chosen in its menu. The
 * selection is kept in SubMasterManager and not here, so the other views of the window see the
 * same choice.
 */
import { GearListViewBase } from '#equipment/window/GearListViewBase';
import { SubMasterManager } from '../roster/SubMasterManager';
import type { SubMasterVo } from '../roster/SubMasterVo';
import { word } from '../subTexts';
import { SubMasterListItem2 } from './SubMasterListItem2';

/** By `SubMasterTabType`. */
const KINDS = ['all', 'forceKind', 'intellectKind', 'commanderKind'] as const;

/** The player's sub-generals under the menu of their kinds. */
export class SubMasterListView2 extends GearListViewBase<SubMasterVo> {
  constructor() {
    // The position of a label is the type that getRecords receives, so the order of KINDS matters.
    super(SubMasterListItem2, { labels: KINDS.map((kind) => word(kind)), noneText: word('noneOfKind') });
  }

  protected override get selectedId(): number {
    return SubMasterManager.getInstance().subRoleSelId;
  }

  protected override getRecords(type: number): SubMasterVo[] {
    return SubMasterManager.getInstance().getMasterListByType(type);
  }

  protected override select(id: number): void {
    SubMasterManager.getInstance().subRoleSelId = id;
  }
}
