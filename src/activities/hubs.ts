/*
 * Registers the activity hubs as one feature: controllers, the link tables of two exchanges,
 * texts, and named screens that lead to a tab. A screen opens nothing itself. It emits an event,
 * with a tab through the game's dispatcher or without one through an exchange manager, and the
 * listeners on that emitter do the rest. `install` adds a rule that marks experience items as
 * doubled while an exchange runs.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { DataEventType } from '#engine';
import { PropsConst } from '#items/PropsConst';
import { OPENATION_ACTIVITY_TYPE } from '#protocol';
import { CellExtras } from '#ui/widgets/cell/CellExtras';
import { dayTierTexts } from './dayTiers/dayTierTexts';
import { NationalExchangeBaseManager } from './holiday/exchange/NationalExchangeBaseManager';
import { DoubleTwelveExchangeManager, NationalExchangeManager } from './holiday/exchange/NationalExchangeManager';
import { NATIONAL_YUNYING_ACT_TYPE } from './holiday/HolidayTabType';
import { holidayTexts } from './holiday/holidayTexts';
import { DoubleTwelveYunYingActController, NationalYunYingActController } from './holiday/NationalYunYingActController';
import { OperationActivityController } from './operation/OperationActivityController';
import { tierTexts } from './tiers/tierTexts';

/**
 * Returns the action instead of emitting at once, since the table of screens is built while this
 * module loads. The event picks the hub and the number its tab, so both holidays can share the
 * same tab numbers.
 */
const opener = (event: DataEventType<number | undefined>, tab: number) => () =>
  GameDispatcher.getInstance().emit(event, tab);

const { OPEN_OPERATION_ACTIVITY_PANEL, OPEN_NATIONAL_ACT_PANEL, OPEN_DOUBLE_TWELVE_ACT_PANEL } = EventName;

/** The hubs of the listed activities, which start their tabs. */
export const hubs: Feature = {
  controllers: [OperationActivityController, NationalYunYingActController, DoubleTwelveYunYingActController],
  tables: {
    // Each table must go to the manager of its own holiday, as both are read by a method of the
    // same name. The manager is looked up when the table is handed over, not when this object is
    // made.
    national_link: (table) => NationalExchangeManager.getInstance().parseConfig(table),
    double_twelve_link: (table) => DoubleTwelveExchangeManager.getInstance().parseConfig(table),
  },
  texts: { ...tierTexts, ...dayTierTexts, ...holidayTexts },
  screens: {
    operationTotalPay: opener(OPEN_OPERATION_ACTIVITY_PANEL, OPENATION_ACTIVITY_TYPE.TOTAL_PAY),
    operationConsume: opener(OPEN_OPERATION_ACTIVITY_PANEL, OPENATION_ACTIVITY_TYPE.TOTAL_CONSUME),
    operationFamousPub: opener(OPEN_OPERATION_ACTIVITY_PANEL, OPENATION_ACTIVITY_TYPE.FAMOUS_PUB),
    operationTotalDayPay: opener(OPEN_OPERATION_ACTIVITY_PANEL, OPENATION_ACTIVITY_TYPE.TOTAL_DAY_PAY),
    operationDailyPay: opener(OPEN_OPERATION_ACTIVITY_PANEL, OPENATION_ACTIVITY_TYPE.DAILY_PAY),
    nationalLogin: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.LOGIN),
    nationalDailyPay: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.DAILY_PAY),
    nationalTotalDayPay: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.TOTAL_DAY_PAY),
    nationalTotalPay: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.TOTAL_PAY),
    nationalGift: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.GIFT),
    nationalExchange: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.EXCHANGE),
    // Emitted by the exchange manager and not by the dispatcher, so only listeners on this very
    // manager hear it. It carries no tab.
    nationalPreLink: () => NationalExchangeManager.getInstance().emit(NationalExchangeBaseManager.OPEN_PRE_LINK_PANEL),
    nationalWelfare: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.WELFARE),
    doubleTwelveLogin: opener(OPEN_DOUBLE_TWELVE_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.LOGIN),
    doubleTwelveDailyPay: opener(OPEN_DOUBLE_TWELVE_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.DAILY_PAY),
    doubleTwelveTotalDayPay: opener(OPEN_DOUBLE_TWELVE_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.TOTAL_DAY_PAY),
    doubleTwelveTotalPay: opener(OPEN_DOUBLE_TWELVE_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.TOTAL_PAY),
    doubleTwelveGift: opener(OPEN_DOUBLE_TWELVE_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.GIFT),
    doubleTwelveExchange: opener(OPEN_DOUBLE_TWELVE_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.EXCHANGE),
    // The event type is the same as for the other holiday, declared once on the base class. The
    // emitting manager alone tells the two apart, so emitting from the wrong one would address the
    // wrong holiday.
    doubleTwelvePreLink: () =>
      DoubleTwelveExchangeManager.getInstance().emit(NationalExchangeBaseManager.OPEN_PRE_LINK_PANEL),
  },
  // Every call pushes one more rule, so this is meant to run once.
  install() {
    // The classes are kept, and each check asks their managers anew. The doubling thus begins and
    // ends with the exchanges without registering anything again, and one open exchange of the two
    // is enough.
    const exchanges = [NationalExchangeManager, DoubleTwelveExchangeManager];
    // While items are exchanged, the player's experience is doubled.
    CellExtras.getInstance().doublings.push(
      ({ tid }) => tid === PropsConst.MASTER_EXP && exchanges.some((Manager) => Manager.getInstance().isOpen),
    );
  },
};
