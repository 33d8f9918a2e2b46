/*
 * Fills the list of a growth window with generals, filtered by type. The base class asks for the
 * records of a type and writes the chosen id through this class into the shared `selection`, which
 * it also reads back to mark the row.
 */
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { TYPE_FILTERS, typeFilterName } from '#generals/shared/typeFilters';
import { languageTexts } from '#ui/util/languageTexts';
import { GearListViewBase } from './GearListViewBase';
import type { GeneralListItemBase } from './GeneralListItemBase';

const word = languageTexts({ noneOfType: 264, lords: 448 });

/** The player's generals under the menu of their five types. It writes the `roleSelId` of a manager. */
export abstract class GeneralListViewBase extends GearListViewBase<MasterVo> {
  constructor(
    cellClass: new () => GeneralListItemBase,
    private readonly selection: { roleSelId: number },
  ) {
    // A label's index is the type passed to `getRecords`, so the order must match what
    // `getMasterListByType` expects; `lords` comes right after the filters.
    const labels = [...Array.from(TYPE_FILTERS.keys(), typeFilterName), word('lords')];
    super(cellClass, { labels, noneText: word('noneOfType') });
  }

  protected override get selectedId(): number {
    return this.selection.roleSelId;
  }

  protected override getRecords(type: number): readonly MasterVo[] {
    return MasterManager.getInstance().getMasterListByType(type);
  }

  protected override select(id: number): void {
    this.selection.roleSelId = id;
  }
}
