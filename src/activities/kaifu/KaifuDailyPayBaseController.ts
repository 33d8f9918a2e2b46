import { forCopy } from '#core/lib/forCopy';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { eventType } from '#engine';
import { ActivityBaseController } from '../ActivityBaseController';
import { DailyPayPanel } from '../shared/DailyPayPanel';
import { TierBaseController } from '../tiers/TierBaseController';
import type { TierBaseManager } from '../tiers/TierBaseManager';
import type { TierCopy } from '../tiers/TierRow';

interface KaifuDailyPayCopy extends TierCopy {
  sortId: number;
  funcOpenId: number;
}

/** Keeps the icon of a new server's daily pay until its end, and opens its window. */
export class KaifuDailyPayBaseController extends ActivityBaseController {
  /** Raised on the copy's manager by whoever wants the window. */
  static readonly OPEN_KAIFU_DAILY_PAY_PANEL = eventType('OPEN_KAIFU_DAILY_PAY_PANEL');

  declare readonly copy: KaifuDailyPayCopy;

  override get isOpen(): boolean {
    return this.manager.isOpen;
  }

  override get lastSeconds(): number {
    return this.manager.endTime;
  }

  override get sortIconId(): number {
    return this.copy.sortId;
  }

  override get funcOpenId(): number {
    return this.copy.funcOpenId;
  }

  override init(): void {
    super.init();
    forCopy(TierBaseController, this.copy).getInstance().init();
  }

  private get manager(): TierBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override listNotification(): void {
    super.listNotification();
    const { manager } = this;
    const { update, award } = this.copy.events;
    const { roleInfo } = RoleManager.getInstance();
    manager.addEventListener(KaifuDailyPayBaseController.OPEN_KAIFU_DAILY_PAY_PANEL, () => this.openPanel(), this);
    manager.addEventListener(update, () => this.onNewState(), this);
    manager.addEventListener(award, () => this.onNewState(), this);
    roleInfo.addEventListener(RoleVo.CHANGE_DAILY_RECHARGE, () => manager.changeSum(roleInfo.dailyRecharge), this);
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.checkBubble());
  }

  protected override openPanel(): void {
    forCopy(DailyPayPanel, this.copy).getInstance().open();
  }

  private onNewState(): void {
    // A payment can come before the activity's own data.
    this.gHasData = this.manager.endTime > 0;
    this.checkIconShow();
    if (this.isOpen) Timer.add(1, 0, this, this.watchEnd);
  }

  private watchEnd(): void {
    if (this.isOpen) return;
    Timer.remove(this, this.watchEnd);
    this.checkIconShow();
  }
}
