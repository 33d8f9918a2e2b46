/*
 * Builds the book's window from one table, `PAGES`, which supplies the tabs, the view classes and
 * the titles. The page number is the key in all three uses, so a new page is one more row. Gates
 * narrow the tabs only; the views are registered regardless of them.
 */
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import type { PopTabView } from '#ui/base/PopTabView';
import { stretched } from '#ui/widgets/stretched';
import type { TabData } from '#ui/widgets/TabData';
import { topTab } from '#ui/widgets/tabLooks';
import { BookConst } from './BookConst';
import { type Word, word } from './bookTexts';
import { BookEquipView } from './pages/BookEquipView';
import { BookGodClothView } from './pages/BookGodClothView';
import { BookHorseView } from './pages/BookHorseView';
import { BookMasterView } from './pages/BookMasterView';
import { BookSubMasterView } from './pages/BookSubMasterView';

/**
 * A row without a `gate` has its tab at all times.
 */
type PageRow = [page: number, View: new () => PopTabView, tab: Word, title: string, gate?: number];

const { FUNOPEN_SUB_MASTER, FUNOPEN_HORSE_STRENG, FUNOPEN_GOD_AWAKEN, FUNOPEN_GOD_CLOTH_AWAKEN } = FunctionOpenConst;
/**
 * `satisfies` checks each row against the tuple, and `map` then gives the columns names, so that
 * the methods below need no positions.
 */
const PAGES = (
  [
    [BookConst.PAGE_MASTER, BookMasterView, 'generalsTab', 'bookMaster'],
    [BookConst.PAGE_SUB_MASTER, BookSubMasterView, 'subGeneralsTab', 'bookSubMaster', FUNOPEN_SUB_MASTER],
    [BookConst.PAGE_HORSE, BookHorseView, 'mountsTab', 'bookHorse', FUNOPEN_HORSE_STRENG],
    [BookConst.PAGE_GOD_EQUIP, BookEquipView, 'godEquipmentTab', 'bookGodEquip', FUNOPEN_GOD_AWAKEN],
    [BookConst.PAGE_GOD_CLOTH, BookGodClothView, 'godArmourTab', 'bookGodCloth', FUNOPEN_GOD_CLOTH_AWAKEN],
  ] satisfies PageRow[]
).map(([page, View, tab, title, gate]: PageRow) => ({ page, View, tab, title, gate }));
/**
 * The place of the well and of the page in it. The tab buttons are set from it too: x 31 + 12 =
 * 43, y 131 - 44 = 87, just above the well.
 */
const CONTENT = { x: 31, y: 131, width: 936, height: 496 };

/** The collection book: every template of five kinds, those that the player has collected in colour. */
export class BookPanel extends PopTabPanel<number, PopTabView> {
  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(1000, 659);
    this.setImgTitle('bookMaster');
    this.setInnerBg(951, 557);
  }

  /**
   * The gates are asked at every read. Each tab carries its page number, because positions shift
   * when a gate is closed: without the sub-generals the mounts stand second, yet remain page 3.
   */
  protected get tabDatas(): TabData[] {
    const open = PAGES.filter(({ gate }) => gate === undefined || FunctionOpenManager.getInstance().isOpen(gate));
    return open.map(({ page, tab }) => topTab(page, word(tab), 105, 45));
  }

  protected override configUI(): void {
    this.add(stretched('well'), CONTENT);
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(4, 0, 0, false, true);
    this.setTabBtnPos(CONTENT.x + 12, CONTENT.y - 44);
    this.setTabGroupPos(CONTENT.x, CONTENT.y);
  }

  protected initClasss(): void {
    for (const { page, View } of PAGES) this.gClass[page] = View;
  }

  /**
   * A number that is not in the table gives an empty title instead of an error.
   */
  protected override getTitleIndex(shown: number): string {
    return PAGES.find(({ page }) => page === shown)?.title ?? '';
  }

  protected override active(): void {
    this.updateTabBtns();
  }

  protected override deActive(): void {
    this.dropPage();
  }
}
