/*
 * Shows one kind of city as a menu heading: a background picked by the city type, a count such as
 * "2/3", and an arrow for the selected state. The setters write straight into the pictures, so
 * configUI must have built these before cityType or select is set. The count joins the cities from
 * CountryWarManager with the guild level from GuildManager. It is written on activation and at
 * every CITY_UPDATE; setting cityType alone leaves the old text standing.
 */
import { Image } from '#core/lib/Image';
import type { CityType } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { CountryWarManager } from '../CountryWarManager';
import { word } from './worldMapTexts';

const [WIDTH, HEIGHT] = [226, 85];
const HAS_ROOM = '#0dc538';

/** A kind of city in the small map's menu: how many of it the player's guild holds, and how many it may. */
export class WorldMapMenuItem extends BaseContainer {
  private gCityType: CityType;
  private isSelected: boolean;
  private ground: Image;
  private arrow: Image;
  private count: Label;

  get cityType(): CityType {
    return this.gCityType;
  }

  set cityType(cityType: CityType) {
    this.gCityType = cityType;
    this.bgSource = `countryWarWolrdMap_json.typeItem_${cityType}_png`;
  }

  set bgSource(key: string) {
    this.ground.source = key;
  }

  /** Its cities are listed below it. */
  get select(): boolean {
    return this.isSelected;
  }

  set select(isSelected: boolean) {
    this.isSelected = isSelected;
    this.arrow.source = `btnSkin_json.btn_${isSelected ? 9 : 15}_png`;
  }

  updateCityCount(): void {
    const { hasGuild, guildLevel } = GuildManager.getInstance();
    const war = CountryWarManager.getInstance();
    const held = war.ownCities.filter(({ cityType }) => cityType === this.cityType).length;
    // Without a guild the limit is 0, so the text turns red whatever is held.
    const most = hasGuild ? war.getCanHaveCityCount(guildLevel, this.cityType) : 0;
    // Green needs at least one free place: 2 held of 3 gives a green "2/3", 3 of 3 a red "3/3".
    this.count.htmlText = HtmlUtil.color(`${held}/${most}`, most > held ? HAS_ROOM : ColorUtil.RED_STR);
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT, touchChildren: false });
    this.ground = this.add(new Image(), { width: WIDTH, height: HEIGHT });
    this.add(new Label(word('cities')), { x: 84, y: 16, size: 22 });
    this.count = this.add(new Label(), { x: 84, y: 48, size: 22 });
    this.arrow = this.add(new Image(), { x: 198, y: HEIGHT / 2, centered: true });
    // Goes through the setter to give the arrow its first picture, so it has to come after the
    // arrow is made.
    this.select = false;
  }

  protected override active(): void {
    this.updateCityCount();
    this.listen(CountryWarManager.getInstance(), CountryWarManager.CITY_UPDATE, this.updateCityCount);
  }
}
