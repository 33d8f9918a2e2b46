/*
 * Runs the icon and window of one copy of the daily pay, while the tiers themselves are kept by
 * the copy's manager. Messages reach the tier controller first and then this class, which reads
 * the new state back from the manager to set the icon and its dot. A timer watches for the end.
 */
import { forCopy } from '#core/lib/forCopy';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { eventType } from '#engine';
import { type GatedCopy, GatedCopyBaseController } from '../GatedCopyBaseController';
import { DailyPayPanel } from '../shared/DailyPayPanel';
import { TierBaseController } from '../tiers/TierBaseController';
import type { TierBaseManager } from '../tiers/TierBaseManager';
import type { TierCopy } from '../tiers/TierRow';

type KaifuDailyPayCopy = TierCopy & GatedCopy;

/** Keeps the icon of a new server's daily pay until its end, and opens its window. */
export class KaifuDailyPayBaseController extends GatedCopyBaseController {
  /** Raised on the copy's manager by whoever wants the window. */
  static readonly OPEN_KAIFU_DAILY_PAY_PANEL = eventType('OPEN_KAIFU_DAILY_PAY_PANEL');

  declare readonly copy: KaifuDailyPayCopy;

  /**
   * Whether the copy is open is decided by the manager alone; nothing is stored here that could
   * fall out of step.
   */
  override get isOpen(): boolean {
    return this.manager.isOpen;
  }

  /**
   * Hands on the manager's endTime unchanged; no time is subtracted here.
   */
  override get lastSeconds(): number {
    return this.manager.endTime;
  }

  /** The tiers take in each message before the icon follows it. */
  override init(): void {
    // Has to come before super.init(): the handlers below read the manager, and would see the
    // state before the message if they ran ahead of the tier controller.
    forCopy(TierBaseController, this.copy).getInstance().init();
    super.init();
  }

  private get manager(): TierBaseManager {
    return this.copy.Manager.getInstance();
  }

  /**
   * Listens on the manager of this copy, so a request to open the window reaches only this copy's
   * controller.
   */
  protected override listNotification(): void {
    super.listNotification();
    const { manager } = this;
    const { roleInfo } = RoleManager.getInstance();
    manager.addEventListener(KaifuDailyPayBaseController.OPEN_KAIFU_DAILY_PAY_PANEL, () => this.openPanel(), this);
    roleInfo.addEventListener(
      RoleVo.CHANGE_DAILY_RECHARGE,
      () => {
        // The sum goes in before the dot is checked, since checkBubble answers from what the
        // manager holds.
        manager.changeSum(roleInfo.dailyRecharge);
        this.checkFlag();
      },
      this,
    );
  }

  /**
   * Only the info message marks the data as present, and it does so before onNewState checks the
   * icon. A reply refreshes the icon but leaves that mark alone.
   */
  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(this.copy.info, () => {
      this.gHasData = true;
      this.onNewState();
    });
    this.onMsgAfterConfig(this.copy.reply, () => this.onNewState());
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.checkBubble());
  }

  protected override openPanel(): void {
    forCopy(DailyPayPanel, this.copy).getInstance().open();
  }

  /**
   * The watcher is added as the method itself, not an arrow, because watchEnd takes it off by the
   * same object and function.
   */
  private onNewState(): void {
    this.checkIconShow();
    if (this.isOpen) Timer.add(1, 0, this, this.watchEnd);
  }

  /**
   * Called again and again while the copy is open, and does nothing until the end has passed. It
   * then removes itself first, so the last check of the icon is made once.
   */
  private watchEnd(): void {
    if (this.isOpen) return;
    Timer.remove(this, this.watchEnd);
    this.checkIconShow();
  }
}
