/*
 * Assembles the operation hub: the pages behind its tabs, the controllers that belong to it and
 * the end times it counts as open. The base class gets these through overridden getters, and an
 * event opens the window. The end times join those the base class gathers with those of two
 * managers asked here.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { forCopy } from '#core/lib/forCopy';
import { singleton } from '#core/lib/singleton';
import { OPENATION_ACTIVITY_TYPE, OperationActivityBaseConst } from '#protocol';
import type { HubRow } from '../ActivityHubPanel';
import { TotalDayPayController } from '../dayTiers/DayTierController';
import { TotalDayPayManager } from '../dayTiers/DayTierManager';
import { TotalDayPayPanel } from '../dayTiers/TotalDayPayPanel';
import { FamousPubController } from '../draw/FamousPubController';
import { FamousPubPanel } from '../draw/FamousPubPanel';
import { DAILY_PAY } from '../tiers/TierConst';
import { TotalConsumeController, TotalPayController } from '../tiers/TierController';
import { DailyPayManager, TotalPayManager } from '../tiers/TierManager';
import { TotalPayPanel } from '../tiers/TotalPayPanel';
import { YunyingActBaseController } from '../YunyingActBaseController';
import { OperationActivityManager } from './OperationActivityManager';

/**
 * The tab number is renamed because the imported tier copy is called DAILY_PAY too.
 */
const { TOTAL_PAY, TOTAL_CONSUME, FAMOUS_PUB, TOTAL_DAY_PAY, DAILY_PAY: DAILY_PAY_TAB } = OPENATION_ACTIVITY_TYPE;

/**
 * Each page class is bound to a copy that names its manager. Three tabs share TotalPayPanel and
 * differ only in that copy, so a change to the panel reaches all three.
 */
const HUB: HubRow = {
  Manager: OperationActivityManager,
  firstTab: TOTAL_PAY,
  controllers: [TotalPayController, TotalConsumeController, FamousPubController, TotalDayPayController],
  pages: {
    [TOTAL_PAY]: forCopy(TotalPayPanel, TotalPayController.prototype.copy),
    [TOTAL_CONSUME]: forCopy(TotalPayPanel, TotalConsumeController.prototype.copy),
    [FAMOUS_PUB]: forCopy(FamousPubPanel, FamousPubController.prototype.copy),
    [TOTAL_DAY_PAY]: forCopy(TotalDayPayPanel, TotalDayPayController.prototype.copy),
    // Its controller has an icon of its own, and is started without the hub.
    [DAILY_PAY_TAB]: forCopy(TotalPayPanel, { ...DAILY_PAY, Manager: DailyPayManager }),
  },
  title: 'activitySkin_json.title_1_png',
  headerUrl: UrlManager.getActivityBg,
};

/** The hub of the standing activities. */
export class OperationActivityController extends YunyingActBaseController {
  static getInstance(): OperationActivityController {
    return singleton(OperationActivityController);
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_OPERATION_ACTIVITY;
  }

  override get sortIconRes(): number {
    return ActivityIconConst.RES_ID_OPERATION_ACTIVITY;
  }

  /**
   * The total recharge and the recharge days are left out, since openEndTimes adds their ends from
   * their own managers.
   */
  override get activityIdList(): readonly number[] {
    return [OperationActivityBaseConst.ActivityConsume, OperationActivityBaseConst.FamousPub];
  }

  protected override get hub(): HubRow {
    return HUB;
  }

  /** Some tabs end by themselves, and the server does not list them. */
  protected override get openEndTimes(): number[] {
    // The managers are asked anew at each read, so an end that the server has moved is picked up.
    const unlisted = [TotalPayManager.getInstance(), TotalDayPayManager.getInstance()];
    // A manager that is not open must be dropped, or its stale end would count as an open one. If
    // the base class gives 500 and 900, the total recharge runs until 700 and the recharge days
    // are over, the result is 500, 900, 700, which is not sorted.
    return [...super.openEndTimes, ...unlisted.filter(({ isOpen }) => isOpen).map(({ endTime }) => endTime)];
  }

  protected override listNotification(): void {
    super.listNotification();
    // The event's data goes to openPanel unchanged, so whoever emits it chooses what is opened.
    this.on(EventName.OPEN_OPERATION_ACTIVITY_PANEL, ({ data }) => this.openPanel(data));
  }
}
