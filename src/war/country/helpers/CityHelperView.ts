/*
 * Shows the cities of the helper list, narrowed by one menu and ordered by time through another.
 * Opening the page, a tap on either menu and a change in CountryWarHelperManager all lead to the
 * same update, which takes the entries from the manager and passes them through listCities. The
 * page keeps no copy of its own beyond what the list displays.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { DownMenu } from '#ui/menu/DownMenu';
import { languageTexts } from '#ui/util/languageTexts';
import { CityHelperItem } from './CityHelperItem';
import { CityHelperShowType } from './CityHelperShowType';
import type { CityHelperVo } from './CityHelperVo';
import { CountryWarHelperManager } from './CountryWarHelperManager';

const word = languageTexts({
  all: 1048,
  attack: 1049,
  defence: 1050,
  self: 1044,
  newestFirst: 100381,
  oldestFirst: 100382,
});

/** What each entry of the filter keeps; the first keeps all. */
const FILTERS: readonly (CityHelperShowType | undefined)[] = [
  undefined,
  CityHelperShowType.ATT,
  CityHelperShowType.DEF,
  CityHelperShowType.SELF,
];

/** The cities of the helper list, but for those that only the game's own forces attack. */
export function listCities(entries: readonly CityHelperVo[], filter: number, isOldestFirst: boolean): CityHelperVo[] {
  // Undefined means no filter, and it has to be compared as such below: SELF is 0, so a mere test
  // for truth would make that filter keep everything.
  const wanted = FILTERS[filter];
  // With times 100 and 200 and the newest first, the comparison gives -1 * (100 - 200) = 100,
  // which puts 200 in front.
  const direction = isOldestFirst ? 1 : -1;
  // The filter makes a new array, so the sort does not disturb the order of the manager's entries.
  return entries
    .filter((entry) => !entry.isOnlyNpcAttack && (wanted === undefined || entry.showType === wanted))
    .sort((a, b) => direction * (a.time - b.time));
}

/** The helper's page of cities. */
export class CityHelperView extends BaseContainer {
  private filterMenu: DownMenu;
  private timeMenu: DownMenu;
  private list: ZorScroller<CityHelperItem>;
  private empty: Image;

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(CityHelperItem, 860, 466), { x: 10, y: 54 });
    this.empty = this.add(new Image('countryWarHelper_json.no_city_tips_png'), { x: 440, y: 280, centered: true });
    this.filterMenu = this.add(new DownMenu(210), { x: 10, y: 6 });
    // The order must match FILTERS, because the index of the menu is used to look up the filter
    // there.
    this.filterMenu.setMenuList([word('all'), word('attack'), word('defence'), word('self')]);
    this.timeMenu = this.add(new DownMenu(210), { x: 234, y: 6 });
    // The second entry, index 1, is the one that update takes as oldest first.
    this.timeMenu.setMenuList([word('newestFirst'), word('oldestFirst')]);
    for (const menu of [this.filterMenu, this.timeMenu])
      menu.addEventListener(DownMenu.EVENT_MENU_TAP, this.update, this);
  }

  protected override active(): void {
    // Each opening starts with all cities, the newest first. The menus must be set back before
    // update, which reads their indices.
    this.filterMenu.changeIndexOnly(0);
    this.timeMenu.changeIndexOnly(0);
    this.list.dataProvider = [];
    this.update();
    this.listen(CountryWarHelperManager.getInstance(), CountryWarHelperManager.HELPER_LIST_CHANGE, this.update);
  }

  private update(): void {
    const entries = CountryWarHelperManager.getInstance().getData();
    const cities = listCities(entries, this.filterMenu.index, this.timeMenu.index === 1);
    this.list.replaceAllDataProvider(cities);
    this.empty.visible = cities.length === 0;
  }
}
