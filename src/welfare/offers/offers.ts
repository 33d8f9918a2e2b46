/*
 * Bundles everything that concerns the paid offers into one `Feature` object: controllers, parsers
 * for two config tables, texts, named ways to open each window, and an `install` step. The entries
 * hold classes and functions, so a manager or panel is fetched only when its entry is used.
 * Opening mostly goes through the event bus, which leaves the choice of window to whoever listens;
 * a few entries call a panel or controller directly.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { PRIVILEGE_TYPE } from '#protocol';
import { CellExtras } from '#ui/widgets/cell/CellExtras';
import { DailyPayController } from '../dailyPay/DailyPayController';
import { DailyFirstPayController } from '../firstPay/DailyFirstPayController';
import { FundFirstPayController } from '../firstPay/FundFirstPayController';
import { PayFirstGiftController } from '../firstPay/PayFirstGiftController';
import { ActivityGiftController } from '../gift/ActivityGiftController';
import { DirectBuyController } from '../gift/DirectBuyController';
import { DirectBuyManager } from '../gift/DirectBuyManager';
import { MonthCardController } from '../monthCard/MonthCardController';
import { MonthCardPanel } from '../monthCard/MonthCardPanel';
import { PrivilegeController } from '../privilege/PrivilegeController';
import { PrivilegeManager } from '../privilege/PrivilegeManager';
import { privilegeMark } from '../privilege/privilegeMark';
import { TotemRechargeController } from '../totemOffer/TotemRechargeController';
import { offerTexts } from './offerTexts';

/**
 * Fetched at each use, so that loading this module does not yet need the dispatcher.
 */
const bus = () => GameDispatcher.getInstance();

/** The cards, gifts and offers that are bought for money or earned by paying. */
export const offers = {
  controllers: [
    PrivilegeController,
    MonthCardController,
    DirectBuyController,
    ActivityGiftController,
    PayFirstGiftController,
    FundFirstPayController,
    DailyFirstPayController,
    DailyPayController,
    TotemRechargeController,
  ],
  tables: {
    // The managers parse their own tables; until this has run they have no config to join with the
    // server's messages.
    privilege: (table) => PrivilegeManager.getInstance().parseConfigData(table),
    direct_buy: (table) => DirectBuyManager.getInstance().parseConfigData(table),
  },
  texts: offerTexts,
  screens: {
    privilege: () => bus().emit(EventName.OPEN_PRIVILEGE_PANEL),
    privilegePlayer: () => bus().emit(EventName.OPEN_PRIVILEGE_PANEL, PRIVILEGE_TYPE.PLAYER),
    monthCard: () => singleton(MonthCardPanel).open(),
    activityGift: () => bus().emit(EventName.OPEN_ACTIVITY_GIFT_PANEL),
    // Opens whichever first-pay offer is current: the double gift, then the tiers, then the daily
    // one. The two entries below go to one of them regardless of that order.
    firstPay: () => bus().emit(EventName.OPEN_FIRST_PAY_PANEL),
    firstPayTiers: () => FundFirstPayController.getInstance().openPanel(),
    firstPayDaily: () => DailyFirstPayController.getInstance().openPanel(),
    dailyPay: () => bus().emit(EventName.OPEN_ACTIVITY_DAILYPAY_PANEL),
    totemOffer: () => bus().emit(EventName.OPEN_TOTEM_RECHARGE_PANEL),
  },
  // Adds to lists that all cells share and does not look for an earlier entry, so a second call
  // would register the mark twice.
  install() {
    const { doublings, marks } = CellExtras.getInstance();
    // Passed as a bare function, without its object, so `isShown` must not rely on `this`.
    doublings.push(privilegeMark.isShown);
    marks.push(privilegeMark);
  },
} satisfies Feature;
