/*
 * Adapts the shared score cell to this shop. The requirement text is filled with the `rankLimit`
 * of the goods, and a purchase leaves as an event, so the cell needs no reference to a controller.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ScoreCellBase } from '#economy/score/ScoreCellBase';
import { languageTexts } from '#ui/util/languageTexts';
import { BiWuShopManager } from './BiWuShopManager';

const word = languageTexts({ needsScore: 1079 });

/** One goods of the score page of the contest's shop. */
export class BiWuShopScoreItem extends ScoreCellBase {
  protected get manager(): BiWuShopManager {
    return BiWuShopManager.getInstance();
  }

  protected get requirement(): string {
    return word('needsScore', this.data.rankLimit);
  }

  protected buy(): void {
    GameDispatcher.getInstance().emit(EventName.BI_WU_SHOP_BUY_REQ, { id: this.data.id, count: 1 });
  }
}
