import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { DataEventType } from '#engine';
import { OPENATION_ACTIVITY_TYPE } from '#protocol';
import { NATIONAL_YUNYING_ACT_TYPE } from './holiday/HolidayTabType';
import { holidayTexts } from './holiday/holidayTexts';
import { DoubleTwelveYunYingActController, NationalYunYingActController } from './holiday/NationalYunYingActController';
import { OperationActivityController } from './operation/OperationActivityController';
import { tierTexts } from './tiers/tierTexts';

const opener = (event: DataEventType<number | undefined>, tab: number) => () =>
  GameDispatcher.getInstance().emit(event, tab);

const { OPEN_OPERATION_ACTIVITY_PANEL, OPEN_NATIONAL_ACT_PANEL, OPEN_DOUBLE_TWELVE_ACT_PANEL } = EventName;

/** The hubs of the listed activities, which start their tabs. */
export const hubs: Feature = {
  controllers: [OperationActivityController, NationalYunYingActController, DoubleTwelveYunYingActController],
  texts: { ...tierTexts, ...holidayTexts },
  screens: {
    operationTotalPay: opener(OPEN_OPERATION_ACTIVITY_PANEL, OPENATION_ACTIVITY_TYPE.TOTAL_PAY),
    operationConsume: opener(OPEN_OPERATION_ACTIVITY_PANEL, OPENATION_ACTIVITY_TYPE.TOTAL_CONSUME),
    operationDailyPay: opener(OPEN_OPERATION_ACTIVITY_PANEL, OPENATION_ACTIVITY_TYPE.DAILY_PAY),
    nationalDailyPay: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.DAILY_PAY),
    nationalTotalPay: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.TOTAL_PAY),
    nationalWelfare: opener(OPEN_NATIONAL_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.WELFARE),
    doubleTwelveDailyPay: opener(OPEN_DOUBLE_TWELVE_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.DAILY_PAY),
    doubleTwelveTotalPay: opener(OPEN_DOUBLE_TWELVE_ACT_PANEL, NATIONAL_YUNYING_ACT_TYPE.TOTAL_PAY),
  },
};
