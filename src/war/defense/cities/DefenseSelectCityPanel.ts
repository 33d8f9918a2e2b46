/*
 * Lists the cities known to DefenseManager and keeps their rows up to date while open. Opening
 * subscribes to each city in cityDic and then fills the list once; later changes redraw rows but
 * do not sort them again. The button in a row emits the focus event, at which this panel closes
 * itself.
 */
import { EventName } from '#core/app/EventName';
import type { GameEvent } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { addColumnHeads } from '../../common/panels/addColumnHeads';
import { DefenseCityVo } from '../DefenseCityVo';
import { DefenseConst } from '../DefenseConst';
import { DefenseManager } from '../DefenseManager';
import { word } from './cityTexts';
import { DefenseSelectCityItem } from './DefenseSelectCityItem';

const LIST = { x: 25, y: 112, width: DefenseSelectCityItem.WIDTH, height: 460 };
const HEADS = { x: LIST.x, y: 78, width: LIST.width };

/** All cities of the defense: the centre, the player's country, the others. */
export class DefenseSelectCityPanel extends PopPanel {
  list: ZorScroller<DefenseSelectCityItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(LIST.width + 50, 600);
    this.setImgTitle('defenseCities');
    this.setInnerBg(LIST.width + 4, 500);
  }

  protected override configUI(): void {
    const headings = [word('city'), word('country'), word('centerHolder')];
    addColumnHeads(this, HEADS, DefenseSelectCityItem.COLUMNS, headings);
    this.list = this.add(new ZorScroller(DefenseSelectCityItem, LIST.width, LIST.height), LIST);
  }

  protected override active(): void {
    const defense = DefenseManager.getInstance();
    for (const city of defense.cityDic.values()) {
      // The event is passed on, so only the row of the changed city is redrawn; the country
      // listener below drops it and thereby redraws all rows.
      this.listen(city, DefenseCityVo.PLAYER_UPDATE, this.updateRows);
      // A city's country also decides on whose names the player may read.
      this.listen(city, DefenseCityVo.COUNTRY_UPDATE, () => this.updateRows());
    }
    this.listenBus(EventName.DEFENSE_FOCUS_TO_CITY, () => this.close());
    this.fill();
  }

  /** The rows keep their places as long as the panel is open. */
  private fill(): void {
    const { cityDic, country } = DefenseManager.getInstance();
    const groupOf = (city: DefenseCityVo) =>
      city.cityId === DefenseConst.CENTER_CITY_ID ? 0 : city.country === country ? 1 : 2;
    // Sorted by group, then by id: for a player of country 2, the centre 1, the own cities 6 and 7
    // and the foreign cities 2 and 3 come out as 1, 6, 7, 2, 3.
    const cities = [...cityDic.values()].sort((a, b) => groupOf(a) - groupOf(b) || a.cityId - b.cityId);
    // Has to happen before the list gets its data, because the rows read sortIndex to decide on
    // their stripe.
    for (const [index, city] of cities.entries()) city.sortIndex = index;
    this.list.stopAnimation();
    this.list.dataProvider = cities;
  }

  private updateRows(change?: GameEvent<{ cityId: number }>): void {
    for (const row of this.list.cells) row.updateView(change);
  }
}
