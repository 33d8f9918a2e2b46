/** One entry of the roster. */
export interface General {
  /**
   * Starts at 1 and is unique, unlike the name: 20 family and 17 given names repeat as pairs after
   * 340 entries.
   */
  readonly number: number;
  readonly name: string;
  /** The address of the portrait. */
  readonly head: string;
  /** 1 to 6. */
  readonly quality: number;
  /**
   * The only field that changes, when the roster page trains a general.
   */
  level: number;
}

const FAMILY_NAMES = '顧沈蘇石燕霍陸秦范韓趙魏楚衛岳薛裴蕭慕白';
const GIVEN_NAMES = '長纓 青崖 破山 明霜 絳雪 懷遠 子昂 雲起 定邊 承志 望舒 伯約 驚鴻 景行 問天 若虛 少陵'.split(' ');
const QUALITY_COLORS = [0xdcdcdc, 0x05df38, 0x00b8e0, 0xcc05e4, 0xedac00, 0xf12b2b];

/**
 * Quality starts at 1, the array at 0.
 */
export const colorOf = ({ quality }: General) => QUALITY_COLORS[quality - 1];
/**
 * Quality 6 at level 60 gives 4800 + 8100 = 12900.
 */
export const powerOf = ({ quality, level }: General) => 800 * quality + 135 * level;

/**
 * The same count gives the same roster, with levels from 11 to 60. Index 7 becomes number 8 with
 * quality 5 and level 60 - 49 = 11.
 */
export function makeGenerals(count: number): General[] {
  return Array.from({ length: count }, (_, index) => ({
    number: index + 1,
    name: FAMILY_NAMES[index % FAMILY_NAMES.length] + GIVEN_NAMES[index % GIVEN_NAMES.length],
    head: `assets/icon/head/${1001 + (index % 17)}.png`,
    quality: 6 - (index % 6),
    level: 60 - ((index * 7) % 50),
  }));
}
