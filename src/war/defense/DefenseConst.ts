import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { MAP_SIZE } from '../common/map/mapSize';

const word = languageTexts({
  firstTeam: 100413,
  secondTeam: 100414,
  thirdTeam: 100415,
  firstCountry: 96,
  secondCountry: 97,
  thirdCountry: 98,
  neutral: 1655,
});
const TEAM_NAMES = ['firstTeam', 'secondTeam', 'thirdTeam'] as const;
const COUNTRY_NAMES = ['firstCountry', 'secondCountry', 'thirdCountry', 'neutral'] as const;

/** The measures and the fixed names of the city defense. */
export class DefenseConst {
  static readonly MAP_WIDTH = MAP_SIZE.width;
  static readonly MAP_HEIGHT = MAP_SIZE.height;
  static readonly TILE_WIDTH = MAP_SIZE.tile;
  static readonly TILE_HEIGHT = MAP_SIZE.tile;
  static readonly MINI_MAP_WIDTH = 656;
  static readonly MINI_MAP_HEIGHT = 473;
  static readonly CENTER_CITY_ID = 1;

  /** Empty for any team but 1 to 3. */
  static getFormationColorName(teamId: number): string {
    const name = TEAM_NAMES[teamId - 1];
    return name ? HtmlUtil.color(word(name), '#edac00') : '';
  }

  /** The players' countries are 1 to 3; 4 holds what is no player's. */
  static getCountryName(country: number): string {
    const name = COUNTRY_NAMES[country - 1];
    return name ? word(name) : '';
  }

  /** In its colour. */
  static getColorCountryName(country: number): string {
    return HtmlUtil.color(DefenseConst.getCountryName(country), ColorUtil.getCountryColor(country));
  }
}
