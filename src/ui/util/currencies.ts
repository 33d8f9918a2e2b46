import type { RoleVo } from '#core/role/RoleVo';
import { MoneyType } from '#protocol';
import { JumpCodes } from './JumpCodes';

type AmountField = { [K in keyof RoleVo]: RoleVo[K] extends number | undefined ? K : never }[keyof RoleVo];

type Row = [
  type: MoneyType,
  tid: number,
  /** Of the role record; null for a currency that lies in the bag. */
  field: AmountField | null,
  /** The number in its picture key. */
  icon: number,
  /** A language id, as are the next two. */
  name: number | null,
  shortfall: [withAmount: number, plain: number],
  /** Where more is earned. */
  uiCode: number | null,
];

const ROWS: Row[] = [
  [MoneyType.GOLD_COIN, 100001, 'goldCoin', 1, 100106, [100127, 100128], JumpCodes.CODE_RECHARGE],
  [MoneyType.SILVER_COIN, 100002, 'silverCoin', 2, 100107, [100129, 100130], JumpCodes.CODE_CITY_TAX],
  [MoneyType.FOOD_GRASS, 100003, 'foodGrass', 3, 100108, [100131, 100132], JumpCodes.CODE_CITY_TAX],
  [MoneyType.HONOR, 100004, 'honor', 4, 100109, [100133, 100134], JumpCodes.CODE_ARENA],
  [MoneyType.FEATS, 100005, 'feats', 5, 100110, [100135, 100136], null],
  [MoneyType.SOUL, 100009, 'soul', 6, 100112, [100137, 100138], JumpCodes.CODE_SMELT_MASTER_DEBRIS],
  [MoneyType.SPAR, 100010, 'spar', 7, 100113, [100139, 100140], null],
  [MoneyType.EXPEDITION, 100011, 'expedition', 8, 100117, [100141, 100142], JumpCodes.CODE_DUP_EXPEDITION],
  [MoneyType.HORSE_ESSENCE, 100012, 'horseEssence', 9, 100118, [100143, 100144], JumpCodes.CODE_SMELT_HORSE],
  [MoneyType.GUILD_CONTRIBUTION, 100013, 'guildContribution', 11, null, [100145, 100146], JumpCodes.CODE_GUILD],
  [MoneyType.TUPO, 100026, 'tuPo', 12, 100126, [100147, 100148], JumpCodes.CODE_DUP_STEP],
  [MoneyType.DREAM, 100027, 'dream', 13, null, [100149, 100150], null],
  [MoneyType.ROYAL_MONEY, 100028, 'royalMoney', 14, 100119, [100151, 100152], null],
  [MoneyType.WUDAO, 100029, 'wuDao', 15, 100120, [100153, 100154], null],
  [MoneyType.ASHRAM, 100030, 'ashram', 16, 100121, [100155, 100156], null],
  [MoneyType.CONVEYOR_STONE, 100034, 'conveyorStone', 18, 100123, [100159, 100160], null],
  [MoneyType.COUNTRY_CONTRIBUTION, 100035, 'countryContribution', 19, 100124, [100161, 100162], null],
  [MoneyType.GOD_CLOTH, 130012, null, 20, 100125, [100163, 100164], JumpCodes.CODE_GOD_CLOTH],
  [MoneyType.GOD_EQUIP, 130006, null, 17, 100122, [100157, 100158], JumpCodes.CODE_MELEE],
];

/** The table behind `MoneyUtil`. */
export const CURRENCIES = ROWS.map(([type, tid, field, icon, name, shortfall, uiCode]) => {
  return { type, tid, field, icon, name, shortfall, uiCode };
});
