/*
 * Assembles the mount window from a single table of pages. The table decides which tabs exist,
 * which class draws a page and whether the mount's picture stands beside it. The selection lives
 * in `HorseManager`, which the panel hands to its base and also asks for the dots on the tabs.
 */
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PropsEquipSubType } from '#protocol';
import type { TabData } from '#ui/widgets/TabData';
import { WornGearPanelBase } from '../../window/WornGearPanelBase';
import { HorseAdvanceView } from '../advance/HorseAdvanceView';
import { HorseBookView } from '../book/HorseBookView';
import { HorseFlyUpView } from '../flyUp/HorseFlyUpView';
import { HorseConst } from '../HorseConst';
import { HorseManager } from '../HorseManager';
import { horseWord } from '../horseTexts';
import { HorseNeiDanView } from '../pills/HorseNeiDanView';
import { HorseStrengthView } from '../strength/HorseStrengthView';
import { HorseListView } from './HorseListView';
import { HorseShowView } from './HorseShowView';

/**
 * The order of the rows is the order of the tabs. `as const` keeps each label a literal, so
 * `horseWord` is given exact keys and not just any string.
 */
const PAGES = [
  { page: HorseConst.VIEW_INDEX_STRENGTH, View: HorseStrengthView, label: 'strengthTab', showsMount: true },
  { page: HorseConst.VIEW_INDEX_ADVANCE, View: HorseAdvanceView, label: 'advanceTab', showsMount: true },
  { page: HorseConst.VIEW_INDEX_NEI_DAN, View: HorseNeiDanView, label: 'pillTab', showsMount: true },
  { page: HorseConst.VIEW_INDEX_BOOK, View: HorseBookView, label: 'bookTab', showsMount: false },
  { page: HorseConst.VIEW_INDEX_FLY_UP, View: HorseFlyUpView, label: 'flyUpTab', showsMount: false },
] as const;

/** The mount window: the generals, the selected one's mount, and a page for each way to grow it. */
export class HorsePanel extends WornGearPanelBase {
  constructor() {
    super('horse', new HorseListView(), new HorseShowView());
  }

  protected override get subType(): number {
    return PropsEquipSubType.HORSE;
  }

  protected override get selection(): HorseManager {
    return HorseManager.getInstance();
  }

  protected override get tabDatas(): TabData[] {
    // Filtered at each reading, so a function that opens later gets its tab when the tabs are next
    // read.
    const open = PAGES.filter(({ page }) => FunctionOpenManager.getInstance().isOpen(HorseConst.getFunIdByPage(page)));
    return open.map(({ page, label }) => this.makeTab(horseWord(label), page));
  }

  override setPage(page: number, param: unknown = null): void {
    // The book and fly up pages hide the mount, and so does a page id that is not in the table.
    this.showView.visible = PAGES.some((it) => it.page === page && it.showsMount);
    super.setPage(page, param);
  }

  protected override initClasss(): void {
    // Every page is registered, open or not; only the tabs are filtered. The ids serve as keys, so
    // two rows with the same id would leave just the later view.
    for (const { page, View } of PAGES) this.gClass[page] = View;
  }

  protected override hasTabDot(page: number): boolean {
    return this.selection.checkPageFlag(this.selection.selecteEquip, page);
  }
}
