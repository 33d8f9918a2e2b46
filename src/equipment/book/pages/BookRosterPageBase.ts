/*
 * Puts a column of type tabs beside the list of sections. A showing or a tap on a tab leads to
 * `setPage`, which refills the list with what the subclass returns for each colour and that type.
 * Lighting and the request to the server come from the base class.
 */
import { Image } from '#core/lib/Image';
import { MasterTabType } from '#generals/data/MasterTabType';
import { TYPE_FILTERS } from '#generals/shared/typeFilters';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import type { BookSectionBase } from '../sections/BookSectionBase';
import { BookPageBase } from './BookPageBase';
import { SectionList } from './SectionList';

/**
 * `entryY` equals the height, so the sections start their rise at the lower edge of the list.
 */
const LOOK = { width: 810, height: 486, first: { x: 0, y: 6 }, entryY: 486 };

/**
 * The type selects both pictures: 2 gives `btn_2_png` and `select_btn_2_png`.
 */
function typeTab(type: number): TabData {
  const [up, selected] = [`master_2_json.btn_${type}_png`, `master_2_json.select_btn_${type}_png`];
  return new TabData(92, 85, '', up, selected, false, 0, false, type);
}

/** A page of the book for generals or sub-generals, which tabs narrow to one type. */
export abstract class BookRosterPageBase<Template extends { tid: number }> extends BookPageBase<Template> {
  typeTabs: TabBar;
  /**
   * The type now in the list, undefined while the page is hidden.
   */
  private shownType: number | undefined;

  constructor(page: number, Section: new () => BookSectionBase<Template>) {
    super(page);
    this.list = this.add(new SectionList(Section, LOOK), { x: 121, y: 5 });
  }

  /** Shows the templates of a `MasterTabType`. */
  setPage(type: number): void {
    this.typeTabs.changePageOnly(type);
    // Choosing the type already shown must not rebuild its cells or replay their entry.
    if (type === this.shownType) return;
    this.shownType = type;
    this.list.fill((color) => this.templatesOf(color, type));
  }

  protected abstract templatesOf(color: number, type: number): readonly Template[];

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_4_png', [5, 5, 2, 2]), { x: 116, y: 6, width: 808, height: 484 });
    this.typeTabs = this.add(new TabBar(6, false), { x: 14, y: 12 });
    this.typeTabs.setTabs([...TYPE_FILTERS.keys()].map(typeTab));
    this.typeTabs.addEventListener(TabBar.TAB_CHANGE, () => this.setPage(this.typeTabs.page ?? MasterTabType.ALL));
  }

  protected override active(): void {
    // The list is filled first, because `super.active` goes over its sections.
    this.setPage(MasterTabType.ALL);
    super.active();
  }

  protected override deActive(): void {
    // Forgetting the type makes the next showing refill the list, even if `ALL` was the last one.
    this.shownType = undefined;
  }
}
