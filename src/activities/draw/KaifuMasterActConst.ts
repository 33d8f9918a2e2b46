/*
 * Builds the tab table of each numbered hub, which the hub managers hand out. Title and open state
 * are functions, so they are worked out when asked for and follow the draw.
 */
import { word } from '../activityTexts';
import { HubTabs } from '../HubTabs';
import * as draw from './FamousPubManager';
import { KAIFU_MASTR_ACT_TYPE } from './KaifuMasterTabType';

/** The hub of a numbered draw has the draw for its only tab. */
const tabOf = (manager: () => { readonly isOpen: boolean }) =>
  new HubTabs({
    [KAIFU_MASTR_ACT_TYPE.FAMOUS_PUB]: { title: () => word('famousPub'), isOpen: () => manager().isOpen },
  });

/**
 * The manager is fetched inside a function because its module and this one import each other in a
 * circle.
 */
export const MASTER_TABS_2 = tabOf(() => draw.FamousPubManager_2.getInstance());
export const MASTER_TABS_3 = tabOf(() => draw.FamousPubManager_3.getInstance());
export const MASTER_TABS_4 = tabOf(() => draw.FamousPubManager_4.getInstance());
export const MASTER_TABS_5 = tabOf(() => draw.FamousPubManager_5.getInstance());
export const MASTER_TABS_6 = tabOf(() => draw.FamousPubManager_6.getInstance());
export const MASTER_TABS_7 = tabOf(() => draw.FamousPubManager_7.getInstance());
export const MASTER_TABS_8 = tabOf(() => draw.FamousPubManager_8.getInstance());
