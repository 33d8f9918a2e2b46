/*
 * Hands the drawn items to the grid and offers the same size of draw again, at the price of one or
 * of ten.
 */
import type { PropsVo } from '#items/PropsVo';
import type { PubConfigVo } from '../data/PubConfigVo';
import { DrawSize } from '../PubConst';
import { type AgainOffer, paidOffer } from './againOffers';
import { type DrawKind, SUB_GENERAL_DRAWS } from './DrawKind';
import { GridDrawBasePanel } from './GridDrawBasePanel';

/** The items of a draw in a sub-generals' pub, unless that gave just one sub-general. */
export class SubPubTenDrawPanel extends GridDrawBasePanel {
  protected get kind(): DrawKind {
    return SUB_GENERAL_DRAWS;
  }

  /** Before `open`. */
  setPubData(pubId: number, times: number, items: readonly PropsVo[]): void {
    this.gPubId = pubId;
    this.gTimes = times;
    this.gPropsList = items;
  }

  /**
   * A size other than ONE or TEN gets no offer from here; the base class deals with ALL before it
   * calls this method.
   */
  protected override offerOf({ material, onceNum, tenNum }: PubConfigVo): AgainOffer | undefined {
    if (this.gTimes === DrawSize.ONE) return paidOffer('subPubSkin_json.btn_again_one_png', material, onceNum);
    return this.gTimes === DrawSize.TEN ? paidOffer('subPubSkin_json.btn_again_ten_png', material, tenNum) : undefined;
  }
}
