/*
 * Gives item kinds their display names, and holds template ids and a count limit for other code. A
 * name is found in steps: the type picks a table in `KIND_NAMES`, the sub type picks a key in it,
 * and `word` turns that key into text. The same sub type number can mean different things under
 * different types, so the type has to come first.
 */
import {
  DebrisSubType,
  JewelType,
  PropsEquipSubType,
  PropsMasterCardSubType,
  PropsMaterialSubType,
  PropsNormalSubType,
  PropsType,
  PropsVirtualSubType,
} from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import type { PropsSubType } from './PropsConfigVo';

const word = languageTexts({
  goldCoin: 100106,
  silverCoin: 100107,
  foodGrass: 100108,
  honor: 100109,
  feats: 100110,
  vipExp: 100111,
  generalExp: 100114,
  generalStar: 100115,
  playerExp: 100116,
  weiGeneral: 101263,
  shuGeneral: 101264,
  wuGeneral: 101265,
  qunGeneral: 101266,
  equipmentMaterial: 101267,
  generalMaterial: 101268,
  mountMaterial: 101269,
  subGeneralMaterial: 101270,
  adviserMaterial: 101271,
  weapon: 101272,
  armour: 101273,
  jade: 101274,
  book: 101275,
  forceGem: 101276,
  intellectGem: 101277,
  commandGem: 101278,
  lifeGem: 101279,
  generalDebris: 101280,
  equipmentDebris: 101281,
  mountDebris: 101282,
});
/**
 * Ties the tables below to the keys above, so that a misspelt or removed key fails to compile.
 */
type Word = Parameters<typeof word>[0];

/**
 * Plain numbers are valid keys here, so the compiler doesn't tell the sub types of one item type
 * from those of another.
 */
type Names = Partial<Record<PropsSubType, Word>>;

/**
 * Used for two types: `VIRTUAL` takes it as it is, `NORMAL` copies it and adds `MASTER_EXP`. An
 * entry added here therefore names both kinds, and fits the second only where both enumerations
 * give the number the same meaning.
 */
const CURRENCY_NAMES: Names = {
  [PropsVirtualSubType.GOLD_COIN]: 'goldCoin',
  [PropsVirtualSubType.SILVER_COIN]: 'silverCoin',
  [PropsVirtualSubType.FOOD_GRASS]: 'foodGrass',
  [PropsVirtualSubType.HONOR]: 'honor',
  [PropsVirtualSubType.FEATS]: 'feats',
  [PropsVirtualSubType.VIP_INTEGRAL]: 'vipExp',
  [PropsVirtualSubType.MASTER_STAR]: 'generalStar',
  [PropsVirtualSubType.PLAYER_EXP]: 'playerExp',
};

/** By type and sub type. */
const KIND_NAMES: Partial<Record<number, Names>> = {
  [PropsType.VIRTUAL]: CURRENCY_NAMES,
  [PropsType.NORMAL]: { ...CURRENCY_NAMES, [PropsNormalSubType.MASTER_EXP]: 'generalExp' },
  [PropsType.MASTER_CARD]: {
    [PropsMasterCardSubType.WEI]: 'weiGeneral',
    [PropsMasterCardSubType.SHU]: 'shuGeneral',
    [PropsMasterCardSubType.WU]: 'wuGeneral',
    [PropsMasterCardSubType.QUN]: 'qunGeneral',
  },
  [PropsType.MATERIAL]: {
    [PropsMaterialSubType.EQUIP]: 'equipmentMaterial',
    [PropsMaterialSubType.MASTER]: 'generalMaterial',
    [PropsMaterialSubType.HORSE]: 'mountMaterial',
    [PropsMaterialSubType.MINOR_MASTER]: 'subGeneralMaterial',
    [PropsMaterialSubType.COUNSELLOR]: 'adviserMaterial',
  },
  [PropsType.EQUIP]: {
    [PropsEquipSubType.WEAPON]: 'weapon',
    [PropsEquipSubType.SUB_WEAPON]: 'weapon',
    [PropsEquipSubType.CLOTH]: 'armour',
    [PropsEquipSubType.SUB_CLOTH]: 'armour',
    [PropsEquipSubType.JADE]: 'jade',
    [PropsEquipSubType.SUB_JADE]: 'jade',
    [PropsEquipSubType.BOOK]: 'book',
    [PropsEquipSubType.SUB_BOOK]: 'book',
  },
  [PropsType.JEWEL]: {
    [JewelType.FORCE]: 'forceGem',
    [JewelType.INTELLECT]: 'intellectGem',
    [JewelType.COMMAND]: 'commandGem',
    [JewelType.LIFE]: 'lifeGem',
  },
  [PropsType.DEBRIS]: {
    [DebrisSubType.MASTER]: 'generalDebris',
    [DebrisSubType.EQUIP]: 'equipmentDebris',
    [DebrisSubType.HORSE]: 'mountDebris',
  },
};

/** The template ids that code names, and the display names of item kinds. */
export class PropsConst {
  /** The player's experience. */
  static readonly MASTER_EXP = 100008;
  /**
   * Separate from `MASTER_EXP` above. Among the sub types that word is used differently:
   * `PropsNormalSubType.MASTER_EXP` has the display name `generalExp`.
   */
  static readonly GENERAL_EXP = 100015;
  static readonly COUNTRYWAR_RELIVE = 130002;
  static readonly EQUIP_WASH_LOCK = 130003;
  static readonly MASTER_ORANGE_DEBRIS_ALL = 136013;
  static readonly MASTER_RED_DEBRIS_ALL = 136014;
  static readonly SUB_MASTER_SKILL_BOOK = 110023;
  static readonly SUB_MASTER_EXP_DAN = 110024;
  /**
   * `PropsController` shows this item as the gain of an `ADD_VIP_EXP` effect, whose list gives
   * only an amount.
   */
  static readonly VIP_EXP = 100006;

  /** The most that one request can use or sell: its count has 16 bits, that of a stack 32. */
  static readonly MAX_REQUEST_COUNT = 32767;

  /** Empty for a kind without a name. */
  static getPropTypeName(type: number, subType: PropsSubType): string {
    // `EQUIP` with `SUB_WEAPON` gives the key `weapon`, the same as `WEAPON`. An unknown type or
    // sub type gives undefined.
    const name = KIND_NAMES[type]?.[subType];
    return name ? word(name) : '';
  }

  /** The kind of a jewel as markup; empty for other items. */
  static getPropColorTypeName(type: number, subType: PropsSubType): string {
    // Other types become an empty string first, and `&&` returns that as it is, so no markup is
    // put round nothing.
    const name = type === PropsType.JEWEL ? PropsConst.getPropTypeName(type, subType) : '';
    return name && HtmlUtil.color(name, '');
  }
}
