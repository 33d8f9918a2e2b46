import { HubFlagManagerBase } from '#activities/HubFlagManagerBase';
import { singleton } from '#core/lib/singleton';

/** The red flags of the activity gift window. A direct gift has the key `DIRECT_BUY` plus its id. */
export class ActivityGiftManager extends HubFlagManagerBase {
  static getInstance(): ActivityGiftManager {
    return singleton(ActivityGiftManager);
  }
}
