import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { AttConst as Keys } from '#protocol';

/** The value that a general's card shows has a key this much above the battle's own. */
const SHOWN = Keys.ATTR_SHOW_HP_MAX - Keys.ATTR_HP_MAX;
/** An attribute's name is the built-in text of this id plus its key. */
export const NAME_TEXTS = 10_000;
/** The keys whose values are hundredths of a per cent, as ranges with both ends. */
const PERCENT_KEYS = [
  [Keys.ATTR_CRIT, Keys.ATTR_SPEED_DEC],
  [Keys.ATTR_FORCE_INC, Keys.ATTR_CONTROL_RESIST],
  [Keys.ATTR_SKILL_HIT, Keys.ATTR_ATT_SPEED],
];

const hasShownKey = (key: number) => key >= Keys.ATTR_HP_MAX && key <= Keys.ATTR_COMMANDER;

/** The keys of the attributes of generals and soldiers. */
export const AttConst = {
  ...Keys,

  /** Empty for a key without a name. */
  getAttrKeyName(key: number): string {
    return FeatureRegistry.getInstance().text(NAME_TEXTS + (hasShownKey(key - SHOWN) ? key - SHOWN : key)) ?? '';
  },

  /** The key under which a general's card shows an attribute; the same key where it has no other. */
  getSwitchAttrType(key: number): number {
    return hasShownKey(key) ? key + SHOWN : key;
  },

  checkIsPercentAttr(key: number): boolean {
    return PERCENT_KEYS.some(([first, last]) => key >= first && key <= last);
  },
};
