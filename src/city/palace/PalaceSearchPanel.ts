/*
 * Lists the running and finished searches of one region at a time, beside a column of region tabs.
 * The data stays in PalaceManager: draw groups it by region afresh, on showing, on a tapped tab
 * and at SEARCH_CHANGE, and then fits the tabs and rows to it. Tabs and rows are reused by
 * position, with the surplus disposed of or given back to the pool. The chosen region is the one
 * piece of state kept between draws.
 */
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { CityMapManager } from '../cityMap/CityMapManager';
import { MUTED } from '../player/parts';
import { playerWord } from '../player/playerTexts';
import { PalaceManager, type SearchVo } from './PalaceManager';
import { SEARCH_COLUMNS, SearchItem } from './SearchItem';
import { SearchTabItem } from './SearchTabItem';

/**
 * Matched by index with SEARCH_COLUMNS, so both lists must keep the same length and order.
 */
const HEADINGS = ['searchCity', 'searchTime', 'searchCount'] as const;
const TABLE_X = 285;

/**
 * Regions keep the order in which the searches first name them, and that becomes the order of the
 * tabs.
 */
function searchesByRegion(): Map<number, SearchVo[]> {
  const byRegion = new Map<number, SearchVo[]>();
  for (const search of PalaceManager.getInstance().searchVoDic.values()) {
    // A city without map data falls under region 0, so its search still gets a tab.
    const region = CityMapManager.getInstance().getCityMapBaseVoById(search.id)?.regionId ?? 0;
    byRegion.set(region, [...(byRegion.get(region) ?? []), search]);
  }
  return byRegion;
}

/** The searches of the conquered cities, with one tab for each region. */
export class PalaceSearchPanel extends PopPanel {
  private tabArea: Scroller;
  private rowArea: Scroller;
  private emptyLabel: Label;
  private tabs: SearchTabItem[];
  private rows: SearchItem[];
  private region: number | undefined;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1036, 620);
    this.setImgTitle('palaceSearch');
    this.setInnerBg(990, 520);
  }

  protected override configUI(): void {
    this.tabs = [];
    this.rows = [];
    this.tabArea = this.add(new Scroller(), { x: 28, y: 82, width: 250, height: 510, scrollPolicyH: 'off' });
    this.rowArea = this.add(new Scroller(), { x: TABLE_X, y: 128, width: 720, height: 464, scrollPolicyH: 'off' });
    this.add(new Image('bgSkin_json.bg_15_png'), { x: TABLE_X, y: 90, width: 720 });
    for (const [index, { x, width }] of SEARCH_COLUMNS.entries()) {
      const heading = new Label(playerWord(HEADINGS[index]));
      this.add(heading, { x: TABLE_X + x, y: 96, width, size: 22, textAlign: 'center' });
    }
    this.emptyLabel = new Label(playerWord('searchNone'));
    this.add(this.emptyLabel, { y: 320, size: 24, horizontalCenter: 0, textColor: MUTED });
  }

  protected override active(): void {
    this.listen(PalaceManager.getInstance(), PalaceManager.SEARCH_CHANGE, this.draw);
    this.showRegion(undefined);
  }

  private showRegion(region: number | undefined): void {
    this.region = region;
    this.rowArea.scrollV = 0;
    this.draw();
  }

  private draw(): void {
    const byRegion = searchesByRegion();
    // Without a choice the first region is taken. With no searches it stays undefined, so a later
    // list can still fill it.
    this.region ??= [...byRegion.keys()].at(0);
    this.emptyLabel.visible = byRegion.size === 0;
    // Cutting from the end leaves the kept tabs at their places, and addTab goes on from the new
    // length: after 3 tabs the next lies at y 228.
    for (const tab of this.tabs.splice(byRegion.size)) tab.dispose();
    for (const [index, [region, searches]] of [...byRegion].entries()) {
      const tab = this.tabs[index] ?? this.addTab();
      tab.setData(region);
      tab.selected = region === this.region;
      if (searches.some(({ canGet }) => canGet)) tab.addBubble();
      else tab.removeBubble();
    }
    this.drawRows(byRegion.get(this.region ?? 0) ?? []);
  }

  private drawRows(searches: readonly SearchVo[]): void {
    for (const row of this.rows.splice(searches.length)) row.reset();
    for (const [index, search] of searches.entries()) {
      // A row keeps its place for as long as it is held, so its y is set once, when it comes from
      // the pool.
      this.rows[index] ??= this.rowArea.content.add(SearchItem.getItem(), { y: 60 * index });
      this.rows[index].setData(search, index);
    }
  }

  private addTab(): SearchTabItem {
    const tab = this.tabArea.content.add(new SearchTabItem(), { y: 76 * this.tabs.length });
    // The index is read at the tap, because draw may have given the tab another region since.
    this.onTap(tab, () => this.showRegion(tab.index));
    this.tabs.push(tab);
    return tab;
  }
}
