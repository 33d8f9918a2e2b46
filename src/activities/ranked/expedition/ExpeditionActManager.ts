import { forCopy } from '#core/lib/forCopy';
import { eventType } from '#engine';
import { RankedGiftBaseManager } from '../gift/RankedGiftBaseManager';
import { RankedActBaseManager } from '../RankedActBaseManager';
import { RankedRankBaseManager } from '../rank/RankedRankBaseManager';
import { EXPEDITION_ACT } from './ExpeditionActConst';

export class ExpeditionActManager extends forCopy(RankedActBaseManager, EXPEDITION_ACT) {
  /** The day has changed while the activity is closed: the expedition and the mall show it no longer. */
  static readonly UPDATE_EXPEDITIONACT_STATE = eventType('UPDATE_EXPEDITIONACT_STATE');
}
export class ExpeditionActGiftManager extends forCopy(RankedGiftBaseManager, EXPEDITION_ACT) {}
export class ExpeditionActRankManager extends forCopy(RankedRankBaseManager, EXPEDITION_ACT) {}
