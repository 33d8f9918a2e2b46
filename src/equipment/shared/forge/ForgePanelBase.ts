/*
 * Frames a forge's pages with a column of slots and a set of tabs, both driven by the forge's
 * selection. Subclasses supply the forge, the column and the tab list, from which the buttons, the
 * page classes and the dots are all derived. While the window is active, changes of bag, worn
 * gear, selection or silver refresh the dots of column and tabs. Strengthening results are handed
 * on to the slots.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import type { PropsVo } from '#items/PropsVo';
import { hearBag } from '#items/shared/hearBag';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { TabData } from '#ui/widgets/TabData';
import { hearWorn } from '../gearUpdates';
import type { ForgeColumnBase } from './ForgeColumnBase';
import type { ForgeManagerBase } from './ForgeManagerBase';
import type { ForgePageBase } from './ForgePageBase';
import { tabWord } from './forgeTexts';
import { StrengthManagerBase } from './StrengthManagerBase';

/** One page of a forge window. */
export interface ForgeTab {
  page: number;
  title: Parameters<typeof tabWord>[0];
  View: new () => ForgePageBase;
  /** Whether it has a tab; by default it has one while an item is selected. */
  isOffered?(item: PropsVo | undefined): boolean;
  /**
   * Without this function the tab never has a dot.
   */
  hasDot?(item: PropsVo | undefined): boolean;
}

const TAB_PICTURES = ['btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png'] as const;

/** The window of a forge: the wearer's slots at the left, a page beside them, the tabs at the right. */
export abstract class ForgePanelBase extends PopTabPanel<number, ForgePageBase> {
  column: ForgeColumnBase;

  constructor(title: string) {
    super('', true, 2, 1, true, false);
    this.setSize(1007, 640);
    this.setImgTitle(title);
  }

  protected abstract get forge(): ForgeManagerBase;

  protected abstract get tabs(): readonly ForgeTab[];

  protected override get tabDatas(): TabData[] {
    const item = this.forge.selecteEquip;
    // The ?? falls back to the item only when there is no isOffered function or it gives no
    // answer. An explicit false still hides the tab, even with an item selected.
    return this.tabs
      .filter(({ isOffered }) => isOffered?.(item) ?? item)
      .map(({ page, title }) => new TabData(124, 64, tabWord(title), ...TAB_PICTURES, false, 28, false, page));
  }

  /** The forge's selection must be made before. */
  override showPanel(page?: number): void {
    // The set of tabs depends on the selected item, so it is renewed before a page is opened; the
    // dots follow once that is done.
    this.updateTabBtns();
    super.showPanel(page);
    this.updateTabFlag();
  }

  updateTabFlag(): void {
    const item = this.forge.selecteEquip;
    for (const { page, hasDot } of this.tabs) this.gTabBtns.setTipIconByPage(page, hasDot?.(item) ?? false);
  }

  protected abstract createColumn(): ForgeColumnBase;

  protected override configUI(): void {
    this.add(new Image('lineSkin_json.line_3_png', [0, 4, 0, 26]), { x: 171, y: 82, height: 533 });
    this.column = this.add(this.createColumn(), { x: 36, y: 88 });
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(6, 0, 0, false);
    this.setTabBtnPos(859, 82);
    this.setTabGroupPos(178, 78);
  }

  protected override initClasss(): void {
    // Takes in every tab, offered or not, so the map need not change with the selection.
    this.gClass = Object.fromEntries(this.tabs.map(({ page, View }) => [page, View]));
  }

  protected override active(): void {
    const { forge } = this;
    this.whileActive(hearBag(this.updateDots, this));
    this.whileActive(hearWorn(forge.store, this.updateDots, this));
    this.listen(forge, forge.changeEvent, this.updateDots);
    // Whether an item can be strengthened depends on the silver at hand, so a dot can appear or go
    // without any change of gear.
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_SILVER_COIN, this.updateDots);
    this.listen(forge.strength, StrengthManagerBase.STRENG_BACK, (event) => {
      // Every cell gets the result and compares the item id itself; results of single attempts are
      // ignored there.
      for (const cell of this.column.cells) cell.onStrengBackHandler(event);
    });
  }

  protected override deActive(): void {
    this.dropPage();
  }

  private updateDots(): void {
    // Setting the cells' data also renews their selection light, so a change of selection needs no
    // separate call.
    this.column.updateData();
    this.updateTabFlag();
  }
}
