import { AttConst } from '#battle/AttConst';
import { UpdateAttrConst } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({
  level: 100029,
  name: 100030,
  goldCoin: 100031,
  paidToday: 100032,
  silverCoin: 100033,
  foodGrass: 100034,
  vipLevel: 100035,
});
type Word = Parameters<typeof word>[0];

/** The keys from the level to the VIP level, in their order. */
const PLAYER_KEYS: readonly Word[] = ['level', 'name', 'goldCoin', 'paidToday', 'silverCoin', 'foodGrass', 'vipLevel'];

const SORT_IDS = new Map<number, number>([
  [AttConst.ATTR_FORCE, 1],
  [AttConst.ATTR_SHOW_FORCE, 1],
  [AttConst.ATTR_INTELLECT, 2],
  [AttConst.ATTR_SHOW_INTELLECT, 2],
  [AttConst.ATTR_COMMANDER, 3],
  [AttConst.ATTR_SHOW_COMMANDER, 3],
  [AttConst.ATTR_HP_MAX, 4],
  [AttConst.ATTR_SHOW_HP_MAX, 4],
  [AttConst.ATTR_MP_MAX, 5],
  [AttConst.ATTR_ARMY_MAX, 6],
]);

interface AttrPair {
  key: number;
  value: number;
}

/** The display names and the display order of attribute keys. */
export class AttrConst {
  /** The key itself where it has no name. */
  static getAttNameByType(key: number): string {
    const { PLAYER_LEVEL, PLAYER_VIP_LEVEL } = UpdateAttrConst;
    const name =
      key >= PLAYER_LEVEL && key <= PLAYER_VIP_LEVEL
        ? word(PLAYER_KEYS[key - PLAYER_LEVEL])
        : AttConst.getAttrKeyName(key);
    return name || String(key);
  }

  static getSortId(key: number): number {
    return SORT_IDS.get(key) ?? key;
  }

  /** For `sort`: by display order, then the larger value first. */
  static sortAtt(a: AttrPair, b: AttrPair): number {
    return AttrConst.getSortId(a.key) - AttrConst.getSortId(b.key) || b.value - a.value;
  }

  /** For `sort`: by display order, then the larger key first. */
  static sortKey(a: number, b: number): number {
    return AttrConst.getSortId(a) - AttrConst.getSortId(b) || b - a;
  }
}
