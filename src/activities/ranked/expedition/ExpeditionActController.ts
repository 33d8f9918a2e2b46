/*
 * Binds the shared controllers and pages of ranked activities to the expedition's row and
 * managers. The main controller names the gift and ranking controllers as its parts and gives each
 * tab its view.
 */
import { forCopy } from '#core/lib/forCopy';
import { RankedAwardView } from '../award/RankedAwardView';
import { RankedGiftBaseController } from '../gift/RankedGiftBaseController';
import { RankedGiftView } from '../gift/RankedGiftView';
import { RankedActBaseController } from '../RankedActBaseController';
import { RankedActConst } from '../RankedActConst';
import { RankedRankBaseController } from '../rank/RankedRankBaseController';
import { RankedRankView } from '../rank/RankedRankView';
import { EXPEDITION_ACT } from './ExpeditionActConst';
import { ExpeditionActGiftManager, ExpeditionActManager, ExpeditionActRankManager } from './ExpeditionActManager';

/**
 * Every controller and page below gets this same object, so all of them work on the same three
 * managers.
 */
const copy = {
  ...EXPEDITION_ACT,
  Manager: ExpeditionActManager,
  Gifts: ExpeditionActGiftManager,
  Rank: ExpeditionActRankManager,
};

/**
 * Declared before the main controller, whose `extends` expression reads both classes as soon as
 * the module loads.
 */
export class ExpeditionActGiftController extends forCopy(RankedGiftBaseController, copy) {}
export class ExpeditionActRankController extends forCopy(RankedRankBaseController, copy) {}
export class ExpeditionActController extends forCopy(RankedActBaseController, {
  ...copy,
  controllers: [ExpeditionActGiftController, ExpeditionActRankController],
  pages: {
    [RankedActConst.PAGE_AWARD]: forCopy(RankedAwardView, copy),
    [RankedActConst.PAGE_GIFT]: forCopy(RankedGiftView, copy),
    [RankedActConst.PAGE_RANK]: forCopy(RankedRankView, copy),
  },
}) {
  protected override onCrossDayHandler(): void {
    super.onCrossDayHandler();
    // Sent only if the activity is closed once the shared handling of the day change has run.
    if (!this.isOpen) ExpeditionActManager.getInstance().emit(ExpeditionActManager.UPDATE_EXPEDITIONACT_STATE);
  }
}
