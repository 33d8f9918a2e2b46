/** The tabs of the bag window, and the keys of their red dots. */
export enum BagTabType {
  PROPS = 1,
  EQUIP,
  JEWEL,
  DEBRIS,
  HORSE,
  GOD_EQUIP,
  GOD_CLOTH,
}
