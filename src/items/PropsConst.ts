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
import { LanguageUtil } from '#ui/util/LanguageUtil';
import type { PropsSubType } from './PropsConfigVo';

type TextIds = Partial<Record<PropsSubType, number>>;

const CURRENCY_NAMES: TextIds = {
  [PropsVirtualSubType.GOLD_COIN]: 100106,
  [PropsVirtualSubType.SILVER_COIN]: 100107,
  [PropsVirtualSubType.FOOD_GRASS]: 100108,
  [PropsVirtualSubType.HONOR]: 100109,
  [PropsVirtualSubType.FEATS]: 100110,
  [PropsVirtualSubType.VIP_INTEGRAL]: 100111,
  [PropsVirtualSubType.MASTER_STAR]: 100115,
  [PropsVirtualSubType.PLAYER_EXP]: 100116,
};

/** Language ids by type and sub type. */
const KIND_NAMES: Partial<Record<number, TextIds>> = {
  [PropsType.VIRTUAL]: CURRENCY_NAMES,
  [PropsType.NORMAL]: { ...CURRENCY_NAMES, [PropsNormalSubType.MASTER_EXP]: 100114 },
  [PropsType.MASTER_CARD]: {
    [PropsMasterCardSubType.WEI]: 101263,
    [PropsMasterCardSubType.SHU]: 101264,
    [PropsMasterCardSubType.WU]: 101265,
    [PropsMasterCardSubType.QUN]: 101266,
  },
  [PropsType.MATERIAL]: {
    [PropsMaterialSubType.EQUIP]: 101267,
    [PropsMaterialSubType.MASTER]: 101268,
    [PropsMaterialSubType.HORSE]: 101269,
    [PropsMaterialSubType.MINOR_MASTER]: 101270,
    [PropsMaterialSubType.COUNSELLOR]: 101271,
  },
  [PropsType.EQUIP]: {
    [PropsEquipSubType.WEAPON]: 101272,
    [PropsEquipSubType.SUB_WEAPON]: 101272,
    [PropsEquipSubType.CLOTH]: 101273,
    [PropsEquipSubType.SUB_CLOTH]: 101273,
    [PropsEquipSubType.JADE]: 101274,
    [PropsEquipSubType.SUB_JADE]: 101274,
    [PropsEquipSubType.BOOK]: 101275,
    [PropsEquipSubType.SUB_BOOK]: 101275,
  },
  [PropsType.JEWEL]: {
    [JewelType.FORCE]: 101276,
    [JewelType.INTELLECT]: 101277,
    [JewelType.COMMAND]: 101278,
    [JewelType.LIFE]: 101279,
  },
  [PropsType.DEBRIS]: {
    [DebrisSubType.MASTER]: 101280,
    [DebrisSubType.EQUIP]: 101281,
    [DebrisSubType.HORSE]: 101282,
  },
};

/** The template ids that code names, and the display names of item kinds. */
export class PropsConst {
  /** The player's experience. */
  static readonly MASTER_EXP = 100008;
  static readonly GENERAL_EXP = 100015;
  static readonly COUNTRYWAR_RELIVE = 130002;
  static readonly EQUIP_WASH_LOCK = 130003;
  static readonly MASTER_ORANGE_DEBRIS_ALL = 136013;
  static readonly MASTER_RED_DEBRIS_ALL = 136014;
  static readonly SUB_MASTER_SKILL_BOOK = 110023;
  static readonly SUB_MASTER_EXP_DAN = 110024;
  static readonly VIP_EXP = 100006;

  /** The most that one request can use or sell: its count has 16 bits, that of a stack 32. */
  static readonly MAX_REQUEST_COUNT = 32767;

  /** Empty for a kind without a name. */
  static getPropTypeName(type: number, subType: PropsSubType): string {
    const textId = KIND_NAMES[type]?.[subType];
    return textId ? LanguageUtil.getLanguage(textId) : '';
  }

  /** The kind of a jewel as markup; empty for other items. */
  static getPropColorTypeName(type: number, subType: PropsSubType): string {
    const name = type === PropsType.JEWEL ? PropsConst.getPropTypeName(type, subType) : '';
    return name && HtmlUtil.color(name, '');
  }
}
