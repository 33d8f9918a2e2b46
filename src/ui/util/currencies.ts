/*
 * Joins what the UI needs to know about each currency into one list. The texts are kept apart from
 * the rows, keyed by money type, and the final map attaches to each row the function that reads
 * its texts. Those functions look a text up only when called, so this module can load before the
 * language table is filled.
 */
import type { RoleVo } from '#core/role/RoleVo';
import { MoneyType } from '#protocol';
import { JumpCodes } from './JumpCodes';
import { languageTexts } from './languageTexts';

/**
 * The names of the `RoleVo` fields that hold a number, possibly undefined. Other fields map to
 * `never` and so drop out of the union, which makes a row that names a text field fail to compile.
 */
type AmountField = { [K in keyof RoleVo]: RoleVo[K] extends number | undefined ? K : never }[keyof RoleVo];

/** What a currency is called, and how a shortfall is worded with and without its amount. Two have no name. */
const WORDS = {
  [MoneyType.GOLD_COIN]: languageTexts({ name: 100106, shortBy: 100127, short: 100128 }),
  [MoneyType.SILVER_COIN]: languageTexts({ name: 100107, shortBy: 100129, short: 100130 }),
  [MoneyType.FOOD_GRASS]: languageTexts({ name: 100108, shortBy: 100131, short: 100132 }),
  [MoneyType.HONOR]: languageTexts({ name: 100109, shortBy: 100133, short: 100134 }),
  [MoneyType.FEATS]: languageTexts({ name: 100110, shortBy: 100135, short: 100136 }),
  [MoneyType.SOUL]: languageTexts({ name: 100112, shortBy: 100137, short: 100138 }),
  [MoneyType.SPAR]: languageTexts({ name: 100113, shortBy: 100139, short: 100140 }),
  [MoneyType.EXPEDITION]: languageTexts({ name: 100117, shortBy: 100141, short: 100142 }),
  [MoneyType.HORSE_ESSENCE]: languageTexts({ name: 100118, shortBy: 100143, short: 100144 }),
  [MoneyType.GUILD_CONTRIBUTION]: languageTexts({ name: [], shortBy: 100145, short: 100146 }),
  [MoneyType.TUPO]: languageTexts({ name: 100126, shortBy: 100147, short: 100148 }),
  [MoneyType.DREAM]: languageTexts({ name: [], shortBy: 100149, short: 100150 }),
  [MoneyType.ROYAL_MONEY]: languageTexts({ name: 100119, shortBy: 100151, short: 100152 }),
  [MoneyType.WUDAO]: languageTexts({ name: 100120, shortBy: 100153, short: 100154 }),
  [MoneyType.ASHRAM]: languageTexts({ name: 100121, shortBy: 100155, short: 100156 }),
  [MoneyType.CONVEYOR_STONE]: languageTexts({ name: 100123, shortBy: 100159, short: 100160 }),
  [MoneyType.COUNTRY_CONTRIBUTION]: languageTexts({ name: 100124, shortBy: 100161, short: 100162 }),
  [MoneyType.GOD_CLOTH]: languageTexts({ name: 100125, shortBy: 100163, short: 100164 }),
  [MoneyType.GOD_EQUIP]: languageTexts({ name: 100122, shortBy: 100157, short: 100158 }),
};

/**
 * The type comes from the keys of `WORDS`, so a row without texts does not compile. The reverse is
 * not checked: an entry in `WORDS` without a row compiles and is simply absent from `CURRENCIES`.
 */
type Row = [
  type: keyof typeof WORDS,
  tid: number,
  /** Of the role record; null for a currency that lies in the bag. */
  field: AmountField | null,
  /** The number in its picture key. */
  icon: number,
  /** Where more is earned. */
  uiCode: number | null,
];

/**
 * Neither tid nor icon follows from the position: icons go from 9 to 11, and the last two rows
 * have 20 and then 17. Write both out when adding a row. The order here is also the order of
 * `CURRENCIES`.
 */
const ROWS: Row[] = [
  [MoneyType.GOLD_COIN, 100001, 'goldCoin', 1, JumpCodes.CODE_RECHARGE],
  [MoneyType.SILVER_COIN, 100002, 'silverCoin', 2, JumpCodes.CODE_CITY_TAX],
  [MoneyType.FOOD_GRASS, 100003, 'foodGrass', 3, JumpCodes.CODE_CITY_TAX],
  [MoneyType.HONOR, 100004, 'honor', 4, JumpCodes.CODE_ARENA],
  [MoneyType.FEATS, 100005, 'feats', 5, null],
  [MoneyType.SOUL, 100009, 'soul', 6, JumpCodes.CODE_SMELT_MASTER_DEBRIS],
  [MoneyType.SPAR, 100010, 'spar', 7, null],
  [MoneyType.EXPEDITION, 100011, 'expedition', 8, JumpCodes.CODE_DUP_EXPEDITION],
  [MoneyType.HORSE_ESSENCE, 100012, 'horseEssence', 9, JumpCodes.CODE_SMELT_HORSE],
  [MoneyType.GUILD_CONTRIBUTION, 100013, 'guildContribution', 11, JumpCodes.CODE_GUILD],
  [MoneyType.TUPO, 100026, 'tuPo', 12, JumpCodes.CODE_DUP_STEP],
  [MoneyType.DREAM, 100027, 'dream', 13, null],
  [MoneyType.ROYAL_MONEY, 100028, 'royalMoney', 14, null],
  [MoneyType.WUDAO, 100029, 'wuDao', 15, null],
  [MoneyType.ASHRAM, 100030, 'ashram', 16, null],
  [MoneyType.CONVEYOR_STONE, 100034, 'conveyorStone', 18, null],
  [MoneyType.COUNTRY_CONTRIBUTION, 100035, 'countryContribution', 19, null],
  [MoneyType.GOD_CLOTH, 130012, null, 20, JumpCodes.CODE_GOD_CLOTH],
  [MoneyType.GOD_EQUIP, 130006, null, 17, JumpCodes.CODE_MELEE],
];

/** The table behind `MoneyUtil`. */
export const CURRENCIES = ROWS.map(([type, tid, field, icon, uiCode]) => {
  // `word` takes the kind of text and its arguments: for gold, `word('shortBy', 50)` reads text
  // 100127 and puts 50 in its `{0}`. Where the name is an empty list, `word('name')` gives an
  // empty string without a lookup.
  return { type, tid, field, icon, uiCode, word: WORDS[type] };
});
