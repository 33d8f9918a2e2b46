import { MallDayCellBase } from '#economy/mall/MallDayCellBase';

/** One goods of the common page of the contest's shop. */
export class BiWuShopGoodsItem extends MallDayCellBase {}
