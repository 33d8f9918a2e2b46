import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { UpdateAttrConst } from '#protocol';

/** The value that a general's card shows has a key this much above the battle's own. */
const SHOWN = 150;
/** An attribute's name is the built-in text of this id plus its key. */
const NAME_TEXTS = 10_000;

/** The keys of the attributes of generals and soldiers. */
export class AttConst {
  static readonly ATTR_HP_MAX = UpdateAttrConst.HP_MAX;
  static readonly ATTR_FORCE = UpdateAttrConst.FORCE;
  static readonly ATTR_INTELLECT = UpdateAttrConst.INTELLECT;
  static readonly ATTR_COMMANDER = UpdateAttrConst.COMMANDER;
  static readonly ATTR_MP_MAX = UpdateAttrConst.MP_MAX;
  static readonly ATTR_ARMY_MAX = UpdateAttrConst.ARMY_MAX;
  static readonly ATTR_HP_NOW = UpdateAttrConst.HP_NOW;
  static readonly ATTR_ARMY_NOW = UpdateAttrConst.ARMY_NOW;
  static readonly ATTR_MP_NOW = UpdateAttrConst.MP_NOW;
  static readonly ATTR_HIT = 110;
  static readonly ATTR_EVADE = 111;
  static readonly ATTR_CRIT = 112;

  static readonly ATTR_SHOW_HP_MAX = AttConst.ATTR_HP_MAX + SHOWN;
  static readonly ATTR_SHOW_FORCE = AttConst.ATTR_FORCE + SHOWN;
  static readonly ATTR_SHOW_INTELLECT = AttConst.ATTR_INTELLECT + SHOWN;
  static readonly ATTR_SHOW_COMMANDER = AttConst.ATTR_COMMANDER + SHOWN;

  /** The keys whose values are hundredths of a per cent. */
  private static readonly PERCENT_KEYS: readonly number[] = [
    AttConst.ATTR_HIT,
    AttConst.ATTR_EVADE,
    AttConst.ATTR_CRIT,
  ];

  /** Empty for a key without a name. */
  static getAttrKeyName(key: number): string {
    const isShown = key >= AttConst.ATTR_SHOW_HP_MAX && key <= AttConst.ATTR_SHOW_COMMANDER;
    return FeatureRegistry.getInstance().text(NAME_TEXTS + (isShown ? key - SHOWN : key)) ?? '';
  }

  /** The key under which a general's card shows an attribute; the same key where it has no other. */
  static getSwitchAttrType(key: number): number {
    return key >= AttConst.ATTR_HP_MAX && key <= AttConst.ATTR_COMMANDER ? key + SHOWN : key;
  }

  static checkIsPercentAttr(key: number): boolean {
    return AttConst.PERCENT_KEYS.includes(key);
  }
}
