/*
 * Ties one icon to the state of the direct gifts. The gift manager answers whether a gift is open
 * and when the first one ends, the flag manager answers whether the dot is on, and this class
 * passes both on to its base class. An update event leads to checkIconShow, which refreshes the
 * flags first; a change of flags leads to checkFlag, which sets the dot.
 */
import { ActivityBaseController } from '#activities/ActivityBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ACTIVITY_GIFT_TYPE } from './ActivityGiftConst';
import { ActivityGiftManager } from './ActivityGiftManager';
import { ActivityGiftPanel } from './ActivityGiftPanel';
import { DirectBuyManager } from './DirectBuyManager';

/** Keeps the icon of the direct gifts, which counts down to the first end, and opens their window. */
export class ActivityGiftController extends ActivityBaseController {
  private readonly flags = ActivityGiftManager.getInstance();
  private readonly gifts = DirectBuyManager.getInstance();

  static getInstance(): ActivityGiftController {
    return singleton(ActivityGiftController);
  }

  override get isOpen(): boolean {
    return this.gifts.isOpen;
  }

  /**
   * An end time in server seconds and not a duration, with 0 when no gift is open.
   */
  override get lastSeconds(): number {
    return this.gifts.remainTime;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_ACTIVITY_GIFT;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_ACTIVITY_GIFT;
  }

  /** A listed gift is enough, whether or not the function has opened. */
  protected override get isReadyForIcon(): boolean {
    return true;
  }

  /**
   * Claimable gifts depend on the clock, so their flags are worked out anew before the base class
   * looks at the icon. Otherwise the dot of an ended gift would stay on.
   */
  override checkIconShow(): void {
    // A gift ends without a message.
    this.gifts.checkBubble();
    super.checkIconShow();
  }

  protected override listNotification(): void {
    super.listNotification();
    this.checkAtCountdownEnd();
    this.on(EventName.OPEN_ACTIVITY_GIFT_PANEL, ({ data }) => this.openPanel(data));
    // The event names the function whose icon it means, so updates with another id are ignored.
    this.on(EventName.UPDATE_ACTIVITY_GIFT_ICON, ({ data }) => {
      if (data.funcOpenId === this.funcOpenId) this.checkIconShow();
    });
    this.flags.addEventListener(ActivityGiftManager.FLAG_CHANGE, this.checkFlag, this);
  }

  protected override checkFlag(): void {
    this.setDot(this.flags.hasFlag());
  }

  /**
   * Does nothing once the last open gift has ended or been claimed, even if the request to open
   * comes later.
   */
  protected override openPanel(page: number = ACTIVITY_GIFT_TYPE.DIRECT_BUY): void {
    if (this.isOpen) singleton(ActivityGiftPanel).showPanel(page);
  }
}
