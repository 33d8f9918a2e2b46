/*
 * Joins the daily pay to the general handling of timed activities: it supplies the icon's ids and
 * the activity id, keeps the dot current and opens the window. The data and the window come from
 * the shared tier code, set up with `COPY`. The manager and the panel are those of the activities
 * folders, not the classes of the same names in this folder.
 */
import { DailyPayPanel } from '#activities/shared/DailyPayPanel';
import { TierBaseController } from '#activities/tiers/TierBaseController';
import { DAILY_PAY } from '#activities/tiers/TierConst';
import { DailyPayManager } from '#activities/tiers/TierManager';
import { YunyingActBaseController } from '#activities/YunyingActBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { forCopy } from '#core/lib/forCopy';
import { singleton } from '#core/lib/singleton';
import { OperationActivityBaseConst } from '#protocol';

/**
 * The controller and the panel are both obtained with this same object, so that they work on one
 * manager.
 */
const COPY = { ...DAILY_PAY, Manager: DailyPayManager };

/** Keeps the icon of the daily pay while the server lists that, and opens its window. */
export class DailyPayController extends YunyingActBaseController {
  static getInstance(): DailyPayController {
    return singleton(DailyPayController);
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_ACTIVITY_DAILYPAY;
  }

  override get sortIconRes(): number {
    return ActivityIconConst.RES_ID_ACTIVITY_DAILYPAY;
  }

  override get activityIdList(): readonly number[] {
    return [OperationActivityBaseConst.DailyPay];
  }

  /**
   * The tier controller has to be started as well; nothing else in this class does it.
   */
  override init(): void {
    super.init();
    forCopy(TierBaseController, COPY).getInstance().init();
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_ACTIVITY_DAILYPAY_PANEL, this.openPanel);
    // New data and a claimed award can each change whether something is left to claim, so both
    // recompute the dot.
    this.on(EventName.UPDATE_DAILY_PAY_PANEL, this.checkFlag);
    this.on(EventName.UPDATE_DAILY_PAY_AWARD, this.checkFlag);
  }

  protected override checkFlag(): void {
    this.setDot(DailyPayManager.getInstance().checkBubble());
  }

  protected override openPanel(): void {
    // A request to open is dropped without a message while the activity is not open.
    if (this.isOpen) forCopy(DailyPayPanel, COPY).getInstance().open();
  }
}
