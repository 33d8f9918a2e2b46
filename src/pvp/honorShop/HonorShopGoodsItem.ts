import { MallDayCellBase } from '#economy/mall/MallDayCellBase';

/** One goods of the honour shop's common page. */
export class HonorShopGoodsItem extends MallDayCellBase {}
