/*
 * Holds the game's colours and shared filters and picks a colour for a quality, wash grade,
 * condition or country. The numbers are the source: the markup strings are derived from them by
 * `toText`, and the lookups fall back to a default colour when their argument is out of range.
 * Qualities and countries count from 1, wash grades from 0.
 */
import { type Box, ColorFilter, GlowFilter } from '#engine';
import { languageTexts } from './languageTexts';

const word = languageTexts({
  white: 541,
  green: 542,
  blue: 543,
  purple: 544,
  orange: 545,
  red: 546,
});
type Word = Parameters<typeof word>[0];

/**
 * The padding keeps leading zeros: 0x05df38 gives '5df38' in hex and must become '#05df38'.
 */
const toText = (color: number) => `#${color.toString(16).padStart(6, '0')}`;

/**
 * A matrix of four rows of five, for red, green, blue and alpha. The factor scales the three
 * colours, so 100 becomes 200 with 2 and 40 with 0.4, while the last row leaves alpha as it is.
 */
const brightness = (factor: number) =>
  new ColorFilter([factor, 0, 0, 0, 0, 0, factor, 0, 0, 0, 0, 0, factor, 0, 0, 0, 0, 0, 1, 0]);

/**
 * The weights of red, green and blue add up to 1, so greys and white keep their brightness. Used
 * for all three colour rows, it makes the channels equal.
 */
const GREY_ROW = [0.3086, 0.6094, 0.082, 0, 0];
const WASH_COLORS = [0x7e7e7e, 0xe9e9e9, 0x24a5d0, 0xb751f0, 0xff7a39, 0xfd4444];
/**
 * In the same order as `QUALITY_COLORS`, since both are read with `quality - 1`.
 */
const QUALITY_NAMES: readonly Word[] = ['white', 'green', 'blue', 'purple', 'orange', 'red'];

/** The game's colours, as numbers (`_NUM`) and for markup (`_STR`), and its shared filters. */
export class ColorUtil {
  static readonly WHITE_NUM = 0xdcdcdc;
  static readonly GREEN_NUM = 0x05df38;
  static readonly BLUE_NUM = 0x00b8e0;
  static readonly PURPLE_NUM = 0xcc05e4;
  static readonly ORANGE_NUM = 0xedac00;
  static readonly RED_NUM = 0xf12b2b;
  static readonly TXT_GREEN_NUM = 0x2fc065;
  static readonly BUTTON_WHITE = 0xcbe8ff;
  static readonly BUTTON_YELLOW = 0xfdff8c;

  /**
   * Static fields are set from top to bottom, so these must stay below the numbers they read.
   */
  static readonly WHITE_STR = toText(ColorUtil.WHITE_NUM);
  static readonly GREEN_STR = toText(ColorUtil.GREEN_NUM);
  static readonly BLUE_STR = toText(ColorUtil.BLUE_NUM);
  static readonly PURPLE_STR = toText(ColorUtil.PURPLE_NUM);
  static readonly ORANGE_STR = toText(ColorUtil.ORANGE_NUM);
  static readonly RED_STR = toText(ColorUtil.RED_NUM);
  static readonly TXT_GREEN_STR = toText(ColorUtil.TXT_GREEN_NUM);

  /** For what is locked or disabled. */
  static readonly GRAY_FILTER = new ColorFilter([...GREY_ROW, ...GREY_ROW, ...GREY_ROW, 0, 0, 0, 1, 0]);
  static readonly WHITE_FILTER = brightness(2);
  static readonly NO_OPEN_FILTER = brightness(0.4);
  /**
   * A single filter, while the glow constants below are arrays.
   */
  static readonly DEFAULT_TEXTFIELD_FILTER = new GlowFilter({ color: 0, alpha: 1, blur: 1, strength: 4 });
  /** For names over battle units. */
  static readonly LIVETHING_NAME_FILTER = [new GlowFilter({ color: 0, alpha: 1, blur: 2, strength: 8 })];
  /** A text outline. */
  static readonly BLACK_FILTER = [new GlowFilter({ color: 0, alpha: 1, blur: 2, strength: 4 })];
  static readonly FILTER1 = [new GlowFilter({ color: 0x31170a, alpha: 1, blur: 5, strength: 100 })];

  private static readonly QUALITY_COLORS = [
    ColorUtil.WHITE_NUM,
    ColorUtil.GREEN_NUM,
    ColorUtil.BLUE_NUM,
    ColorUtil.PURPLE_NUM,
    ColorUtil.ORANGE_NUM,
    ColorUtil.RED_NUM,
  ];

  /** Greys a box or gives it its colours back; its other filters stay. */
  static setGray(box: Box, isGray: boolean): void {
    // Both branches pass the one shared instance, so what is taken off is the very filter that was
    // put on.
    if (isGray) box.addFilter(ColorUtil.GRAY_FILTER);
    else box.removeFilter(ColorUtil.GRAY_FILTER);
  }

  /** The colour of a quality from 1 to 6; white for any other. */
  static getPropColor(quality: number): number {
    // Quality 2 reads index 1, green; 0 and 7 read outside the list and give white.
    return ColorUtil.QUALITY_COLORS[quality - 1] ?? ColorUtil.WHITE_NUM;
  }

  static getPropsColorStr(quality: number): string {
    return toText(ColorUtil.getPropColor(quality));
  }

  /**
   * Unlike the colour, the name has no fallback: it is empty outside 1 to 6.
   */
  static getNameByColor(quality: number): string {
    return quality - 1 in ColorUtil.QUALITY_COLORS ? word(QUALITY_NAMES[quality - 1]) : '';
  }

  /** The colour of a wash grade from 0 to 5. */
  static getEquipWashColor(grade: number): number {
    // A grade outside the list gets the colour of grade 0.
    return WASH_COLORS[grade] ?? WASH_COLORS[0];
  }

  static getEquipWashColorStr(grade: number): string {
    return toText(ColorUtil.getEquipWashColor(grade));
  }

  /** Green for enough, red for too little. */
  static getConditionColorStr(have: number, need: number): string {
    // Having exactly the needed amount counts as enough: 5 of 5 is green.
    return need > have ? ColorUtil.RED_STR : ColorUtil.GREEN_STR;
  }

  /**
   * 1 is blue, 2 green and 3 red; any other country is white.
   */
  static getCountryColor(country: number): string {
    return [ColorUtil.BLUE_STR, ColorUtil.GREEN_STR, ColorUtil.RED_STR][country - 1] ?? ColorUtil.WHITE_STR;
  }
}
