/*
 * Shows the country as a reduced map, with a menu of the player's cities on the left and details
 * of the chosen one on the right. The choice arrives from WorldMapMenu through SELECT_MENU_ITEM
 * and is kept in `selected`. updateRightGroup turns that field into the view: the lit item, the
 * roads to the neighbours and the surroundings. A CITY_UPDATE takes the same path, after a city
 * the player no longer holds has been dropped. Roads come from a pool, so those on the map are
 * tracked in `lines` and given back before new ones are drawn.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, type Point } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import type { CityVo } from '../cities/CityVo';
import { CityInfoTips } from '../map/CityInfoTips';
import { WorldMapCityItem } from './WorldMapCityItem';
import { WorldMapLine } from './WorldMapLine';
import { WorldMapMenu } from './WorldMapMenu';
import { WorldMapSurroundings } from './WorldMapSurroundings';
import { word } from './worldMapTexts';

const [WIDTH, HEIGHT] = [1007, 675];
/** Small pixels for one of the country map. */
const SCALE = 0.1;
const LAYER_SHIFT = 21;
const ROAD_COLOR = 0xfff75b;
const LINE_LIFT = 6;
/**
 * The order must match WorldMapCityItem.PICTURES, since the index picks the picture for each word.
 * The entries start at x 340, 505 and 670.
 */
const LEGEND = [
  ['foreign', 0xf12b2b],
  ['unowned', 0xdcdcdc],
  ['own', 0x05df38],
] as const;

/** The whole country on one page: who holds which city, and what lies around those of the player's guild. */
export class WorldMap extends PopPanel {
  private selected: CityVo | undefined;
  private cityLayer: Box;
  private cityItems: WorldMapCityItem[];
  private lines: WorldMapLine[];
  private total: ImageFront;
  private rightGroup: Box;
  private surroundings: WorldMapSurroundings;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(WIDTH, HEIGHT);
    this.setImgTitle('countryWar_world_map');
  }

  protected override configUI(): void {
    this.lines = [];
    this.add(new Image(UrlManager.getCountryWarWorldMapBgUrl()), { x: 23, y: 75 });
    this.add(new Label(word('heading')), { x: 23, y: 86, width: WIDTH - 46, size: 22, textAlign: 'center' });
    for (const [index, [text, textColor]] of LEGEND.entries()) {
      const x = 340 + 165 * index;
      this.add(new Image(WorldMapCityItem.PICTURES[index]), { x, y: 621 });
      this.add(new Label(word(text)), { x: x + 26, y: 627, size: 20, textColor });
    }
    this.initCityItem();
    this.total = this.add(new ImageFront('', 'front_active', -5), { y: 80 });
    const menu = this.add(new WorldMapMenu(), { x: 26, y: 121 });
    // cityVo is undefined when a kind is tapped, which clears the selection here as well.
    menu.addEventListener(WorldMapMenu.SELECT_MENU_ITEM, ({ data }) => this.onClickMenuHandler(data.cityVo), this);
    this.addButtons();
  }

  protected override active(): void {
    // The menu drops its own choice on closing without emitting an event, so the map has to forget
    // the city by itself.
    this.selected = undefined;
    this.listen(CountryWarManager.getInstance(), CountryWarManager.CITY_UPDATE, this.onUpdateCityhandler);
    this.updateCityCount();
    this.updateRightGroup();
  }

  private addButtons(): void {
    const bus = GameDispatcher.getInstance();
    const button = (parent: Box, face: string, x: number, y: number) =>
      parent.add(new SimpleButton(`countryWarWolrdMap_json.${face}_png`), { x, y });
    this.onTap(button(this, 'yjlq', 60, 566), () => bus.emit(EventName.GET_COUNTRY_WAR_ALL_CITY_BOX_AWARD));
    this.onTap(button(this, 'cccx', 806, 566), this.openInfo);
    this.rightGroup = this.add(new Box(), { x: 770, y: 160, width: 190, height: 400, visible: false });
    // Added before the group's buttons, so they lie above it.
    this.surroundings = this.rightGroup.add(new WorldMapSurroundings(), { inLayout: false });
    this.onTap(button(this.rightGroup, 'ccxx', 36, 272), () => {
      if (this.selected) CityInfoTips.showTip(this.selected, true);
    });
    this.onTap(button(this.rightGroup, 'fqcc', 36, 338), () => bus.emit(EventName.OPEN_COUNTRY_WAR_GIVE_UP_CITY_PANEL));
  }

  private openInfo(): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_WORLDMAP_INFO);
  }

  private initCityItem(): void {
    // The layer takes no touches; cities are chosen in the menu only.
    this.cityLayer = this.add(new Box(), { x: 334, y: 157, touchable: false });
    // The items are made from cityDic as it stands now, so the manager must know its cities before
    // this runs. Later changes of owner reach the items through their own listener.
    this.cityItems = [...CountryWarManager.getInstance().cityDic.values()].map((city) => {
      // A city at (2345, 1238) on the country map lands at (234 + 21, 123) = (255, 123) in the
      // layer.
      const place = { x: Math.floor(SCALE * city.x) + LAYER_SHIFT, y: Math.floor(SCALE * city.y) };
      return this.cityLayer.add(new WorldMapCityItem(city), place);
    });
  }

  private onClickMenuHandler(city: CityVo | undefined): void {
    this.selected = city;
    this.updateRightGroup();
  }

  private onUpdateCityhandler(): void {
    // Also covers the case without a selection, where the assignment changes nothing.
    if (!this.selected?.isMyCity) this.selected = undefined;
    this.updateCityCount();
    this.updateRightGroup();
  }

  private updateCityCount(): void {
    this.total.setText(CountryWarManager.getInstance().ownCities.length, 'front_active', -5);
    // Centres the number on x 529; the width is that of the new text, so this must follow setText.
    this.total.x = 529 - this.total.width / 2;
  }

  /**
   * Rebuilds everything that depends on the selection and can be called repeatedly, because the
   * old roads go first. Without a selection no item matches: all lights go out, the group hides
   * and the surroundings are cleared.
   */
  private updateRightGroup(): void {
    this.clearLine();
    const { selected } = this;
    for (const item of this.cityItems) item.light = item.data === selected;
    const from = this.cityItems.find(({ data }) => data === selected);
    this.rightGroup.visible = from !== undefined;
    if (!from) {
      this.surroundings.clear();
      return;
    }
    const neighbors = this.cityItems.filter(({ data }) => from.data.neighborCity.includes(data.id));
    for (const to of neighbors) {
      const line = this.createLineContainer(from, to);
      // Lifting the start by LINE_LIFT lifts the far end too, as length and angle come from the
      // unlifted points.
      this.lines.push(this.cityLayer.add(line, { x: from.x, y: from.y - LINE_LIFT }));
    }
    // Each neighbour gets a second line, because the first already hangs in the city layer. These
    // go to the surroundings and are not entered in `lines`, so clearLine does not take them back.
    const around = neighbors.map((to) => ({
      name: to.data.cityName,
      offset: { x: to.x - from.x, y: to.y - from.y },
      line: this.createLineContainer(from, to),
    }));
    this.surroundings.showCity(from.data.cityName, from.source, around);
  }

  private clearLine(): void {
    // splice empties the list while handing over its lines, so none can be released to the pool
    // twice.
    for (const line of this.lines.splice(0)) line.reset();
  }

  /** A line of the length and the angle between two points, for the first of them. */
  private createLineContainer(from: Point, to: Point): WorldMapLine {
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const line = WorldMapLine.getLine();
    line.drawLine(Math.hypot(dx, dy), ROAD_COLOR);
    // An unturned line points down and a positive angle turns it clockwise, hence the minus and dx
    // before dy. For dx 30 and dy 40 the length is 50 and the angle about -36.9 degrees, down and
    // to the right; for dx 10 and dy 0 it is -90, straight right.
    line.rotation = (-Math.atan2(dx, dy) * 180) / Math.PI;
    return line;
  }
}
