export { VipConst } from '#protocol';

/** The two gifts of a VIP level. */
export enum VipGiftType {
  FreeGift,
  CostGift,
}
