import { eventType } from '#engine';
import { HubManagerBase } from '../HubManagerBase';

/** The flags of a server-opening hub. */
export class KaifuActivityBaseManager extends HubManagerBase {
  /** Raised on a copy by whoever wants its window, with the tab to show if not the first. */
  static readonly OPEN_KAIFU_ACTIVITY_PANEL = eventType<number | undefined>('OPEN_KAIFU_ACTIVITY_PANEL');
}
