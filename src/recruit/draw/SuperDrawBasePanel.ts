/*
 * Runs the grid for a super pub, where the general type and not the pub's id decides the price and
 * the repeat. The offer, the new draw and the final report therefore go through the family's super
 * manager.
 */
import type { PropsVo } from '#items/PropsVo';
import { Message } from '#ui/base/Message';
import { SuperPubManagerBase } from '../data/SuperPubManagerBase';
import { word } from '../pubTexts';
import { paidOffer } from './againOffers';
import { GridDrawBasePanel } from './GridDrawBasePanel';

/** The awards of one draw in a super pub, which can be repeated for the same general type. */
export abstract class SuperDrawBasePanel extends GridDrawBasePanel {
  private gDrawType: number;

  /** Before `open`. */
  setSuperPubData(pubId: number, drawType: number, awards: readonly PropsVo[]): void {
    this.gPubId = pubId;
    this.gDrawType = drawType;
    this.gPropsList = awards;
  }

  protected override updateBtn(): void {
    const { superManager, sheet } = this.kind.family;
    const config = superManager.getConfigByType(this.gDrawType);
    // Without a config for the type, offer receives undefined in place of a price.
    this.result.offer(config && paidOffer(`${sheet}.btn_zhaomu_png`, config.material, config.onceNum));
  }

  protected override drawAgain(): void {
    const { superManager } = this.kind.family;
    const masterType = this.gDrawType;
    // The stock is checked before the request goes out; the button's handler closes the panel
    // after either branch.
    if (superManager.isEnoughByType(masterType))
      superManager.emit(SuperPubManagerBase.REQ_SUPER_PUB_DRAW, { masterType });
    else Message.show(word('tooFewItems'));
  }

  protected override reportEnd(): void {
    this.kind.family.superManager.emit(SuperPubManagerBase.REQ_SUPER_PUB_DRAW_EFFECT);
  }
}
