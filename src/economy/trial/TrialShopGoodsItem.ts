import { MallCellBase } from '../mall/MallCellBase';

/** One goods of the trial shop. */
export class TrialShopGoodsItem extends MallCellBase {}
