/*
 * Registers the server-opening hubs as one feature and ties two link codes to handlers that open a
 * hub's window at its recharge-days tab.
 */
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { copyFeature } from '../copyFeature';
import { KAIFU_ACTIVITIES } from './KaifuActivityController';
import { KaifuActivityManager, KaifuActivityManager_9 } from './KaifuActivityManager';
import { KAIFU_ACTIVITY_TYPE } from './KaifuTabType';

/**
 * The event name comes from the first manager class for both hubs; the argument decides only whose
 * instance emits it, and that instance is fetched at the jump, not at load.
 */
const openDays = (hub: typeof KaifuActivityManager) => () =>
  hub.getInstance().emit(KaifuActivityManager.OPEN_KAIFU_ACTIVITY_PANEL, KAIFU_ACTIVITY_TYPE.TOTAL_DAY_PAY);

/** The server-opening hubs, which start their tabs. */
export const kaifuActivities: Feature = {
  ...copyFeature(KAIFU_ACTIVITIES),
  links: {
    [OpenLinkUtil.CODE_KAIFU_TOTAL_DAY_PAY]: openDays(KaifuActivityManager),
    [OpenLinkUtil.CODE_KAIFU_TOTAL_DAY_PAY_9]: openDays(KaifuActivityManager_9),
  },
};
