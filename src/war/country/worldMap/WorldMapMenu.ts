/*
 * Builds a folding list: three fixed kinds in a column, with the player's cities of the open kind
 * inserted below it. The open kind is held in the items' own `select` flags, the chosen city in
 * gSelectSubId. Taps change these, rebuild or repaint the rows and report the choice through
 * SELECT_MENU_ITEM. A CITY_UPDATE rebuilds the rows without an event.
 */
import { Column, eventType, GameTouch, type Listener, Scroller } from '#engine';
import { CityType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CountryWarManager } from '../CountryWarManager';
import type { CityVo } from '../cities/CityVo';
import { WorldMapMenuItem } from './WorldMapMenuItem';
import { WorldMapMenuSubItem } from './WorldMapMenuSubItem';

const [WIDTH, HEIGHT] = [226, 430];
/**
 * Also the order of the kinds from top to bottom.
 */
const KINDS = [CityType.CAPITAL, CityType.COUNTY_EAT, CityType.GATE];
const NONE = -1;

interface CityRow {
  item: WorldMapMenuSubItem;
  /**
   * Kept so that clearSubList can cancel exactly this row's tap.
   */
  tapped: Listener;
}

/** The cities of the player's guild by kind; a tap on a kind unfolds it. */
export class WorldMapMenu extends BaseContainer {
  /** A city was chosen, or none any more. */
  static readonly SELECT_MENU_ITEM = eventType<{ cityVo: CityVo | undefined }>('SELECT_MENU_ITEM');

  private column: Column;
  private kinds: WorldMapMenuItem[];
  private cityRows: CityRow[];
  private gSelectSubId: number;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.cityRows = [];
    const scroller = this.add(new Scroller(), { width: WIDTH, height: HEIGHT, scrollPolicyH: 'off' });
    this.column = scroller.content.add(new Column());
    this.kinds = KINDS.map((cityType) => {
      const item = this.column.add(new WorldMapMenuItem());
      item.cityType = cityType;
      this.onTap(item, () => this.onClickItemHandler(item));
      return item;
    });
    this.gSelectSubId = NONE;
  }

  protected override active(): void {
    this.listen(CountryWarManager.getInstance(), CountryWarManager.CITY_UPDATE, this.updateSubItemList);
  }

  protected override deActive(): void {
    // The menu is folded and without a choice at its next opening.
    this.resetItemList();
    this.clearSubList();
    this.gSelectSubId = NONE;
  }

  private onClickItemHandler(tapped: WorldMapMenuItem): void {
    // Read before resetItemList clears the flag: a tap on the open kind thus folds it, and a tap
    // on another closes the former one and opens this.
    const isDown = !tapped.select;
    this.resetItemList();
    tapped.select = isDown;
    // Must precede the rebuild, which marks the row whose id matches.
    this.gSelectSubId = NONE;
    this.updateSubItemList();
    this.emit(WorldMapMenu.SELECT_MENU_ITEM, { cityVo: undefined });
  }

  private onClickSubItemHandler(tapped: WorldMapMenuSubItem): void {
    for (const { item } of this.cityRows) item.select = item === tapped;
    // The id is remembered rather than the row, because an update replaces the rows.
    this.gSelectSubId = tapped.data.id;
    this.emit(WorldMapMenu.SELECT_MENU_ITEM, { cityVo: tapped.data });
  }

  private updateSubItemList(): void {
    this.clearSubList();
    const open = this.kinds.find(({ select }) => select);
    if (!open) return;
    const cities = CountryWarManager.getInstance().ownCities.filter(({ cityType }) => cityType === open.cityType);
    // The old rows are gone by now, so this counts kinds only. For the second kind it is 1: three
    // cities go to 2, 3 and 4, and the third kind moves down to 5.
    let place = this.column.getChildIndex(open);
    this.cityRows = cities.map((city) => {
      const item = WorldMapMenuSubItem.getItem();
      item.data = city;
      item.select = city.id === this.gSelectSubId;
      this.column.addChildAt(item, ++place);
      return { item, tapped: item.addEventListener(GameTouch.TAP, () => this.onClickSubItemHandler(item), this) };
    });
  }

  private resetItemList(): void {
    for (const kind of this.kinds) kind.select = false;
  }

  private clearSubList(): void {
    // splice empties cityRows at once, so a second call finds nothing to dispose of.
    for (const { item, tapped } of this.cityRows.splice(0)) {
      tapped.cancel();
      item.dispose();
    }
  }
}
