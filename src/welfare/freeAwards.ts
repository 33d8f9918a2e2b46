/*
 * Bundles what the welfare window contributes into one plain object: its controller, the parsers
 * of its config tables, a link, its texts and its screen openers. Building the object starts no
 * work. A parser fetches its manager only when it is handed a table, and an opener emits an event
 * with the wanted page only when it is called.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { AchieveManager } from './achieve/AchieveManager';
import { LvlGiftManager } from './levelGift/LvlGiftManager';
import { SignInManager } from './signIn/SignInManager';
import { WELFAREYPE } from './window/WelfareConst';
import { WelfareController } from './window/WelfareController';
import { welfareTexts } from './window/welfareTexts';

/**
 * The outer call only fixes the page, so it can run while this module loads. The dispatcher is
 * fetched and the event emitted in the inner function, which the link and the screens call later.
 */
const tab = (kind: WELFAREYPE) => () => GameDispatcher.getInstance().emit(EventName.OPEN_WELFARE_PANEL, kind);

/** What the welfare window and its pages add to the feature. */
export const freeAwards = {
  controllers: [WelfareController],
  tables: {
    sign_in: (table) => SignInManager.getInstance().parseSignInConfig(table),
    sign_in_award: (table) => SignInManager.getInstance().parseSignInAwardConfig(table),
    level_gift: (table) => LvlGiftManager.getInstance().parseConfigData(table),
    achievement: (table) => AchieveManager.getInstance().parseConfigData(table),
  },
  links: { [OpenLinkUtil.CODE_SIGIN]: tab(WELFAREYPE.SIGN_IN) },
  texts: welfareTexts,
  screens: {
    signIn: tab(WELFAREYPE.SIGN_IN),
    giftCode: tab(WELFAREYPE.ACTIVE_CODE),
    levelGifts: tab(WELFAREYPE.LVL_GIFT),
    conquerTargets: tab(WELFAREYPE.CONQUER_TARGET),
    achievements: tab(WELFAREYPE.ACHIEVE),
    follow: tab(WELFAREYPE.WEI_XIN),
  },
} satisfies Feature;
