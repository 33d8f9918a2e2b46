import { ActivityIconManager } from '#city/ActivityIconManager';
import type { ActivityIcon } from '#city/hud/icons/ActivityIcon';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { forCopy } from '#core/lib/forCopy';
import type { Listener } from '#engine';
import { ActivityHubPanel, type HubRow } from './ActivityHubPanel';
import { HubFlagManagerBase } from './HubFlagManagerBase';

/**
 * What `ActivityBaseController` and `YunyingActBaseController` share: the life of one icon at the top right, with its
 * countdown, its red dot and its tap. A subclass answers the questions and calls `checkIconShow` when its data changes.
 * One that gives a `hub` has its tabs started, its dot follow theirs, and its window opened.
 */
export abstract class IconBaseController extends Controller {
  protected readonly icons = ActivityIconManager.getInstance();
  /** The window of the hub, once it has been opened. */
  protected hubPanel: ActivityHubPanel | undefined;
  private tapListener: Listener | undefined;
  private isPuttingUp = false;

  /** The activity runs now. */
  get isOpen(): boolean {
    return false;
  }

  /** When the icon's countdown ends, in server seconds: no duration. 0 starts none. */
  get lastSeconds(): number {
    return 0;
  }

  get sortIconId(): number {
    return 0;
  }

  protected get hub(): HubRow | undefined {
    return undefined;
  }

  /** False while another controller has the icon of this sort id: this one then leaves it alone. */
  protected get ownsIcon(): boolean {
    return true;
  }

  /** The icon, while it is up. */
  protected get icon(): ActivityIcon | undefined {
    return this.icons.getRightUpIconByIndex(this.sortIconId);
  }

  override init(): void {
    super.init();
    for (const tab of this.hub?.controllers ?? []) tab.getInstance().init();
  }

  /** Puts the icon up, refreshes it or takes it away. */
  checkIconShow(): void {
    if (!this.icons.activityIconInitComplete || !this.ownsIcon) return;
    if (this.isOpen) this.showIcon();
    else this.hideIcon();
  }

  /** Does what a tap on the icon does. */
  openByIcon(): void {
    this.onIconClickHandler();
  }

  /** The icon has just been put up. */
  protected addIconCB(): void {}

  /** The place for `setDot`. */
  protected checkFlag(): void {
    if (this.hub) this.setDot(this.hub.Manager.getInstance().hasFlag());
  }

  /** Opens the hub on a tab while it runs. */
  protected openPanel(tab?: number): void {
    if (!this.hub || !this.isOpen) return;
    this.hubPanel ??= new (forCopy(ActivityHubPanel, this.hub))();
    this.hubPanel.showPanel(tab || this.hub.firstTab);
  }

  protected onIconClickHandler(): void {
    this.openPanel();
  }

  /** A new icon that is not up yet; nothing if it has no picture. */
  protected abstract createIcon(): ActivityIcon | undefined;

  protected setDot(isShown: boolean): void {
    if (this.ownsIcon) setIconDot({ upId: this.sortIconId }, isShown);
  }

  protected override listNotification(): void {
    this.on(EventName.ACTIVITY_ICON_INIT_COMPLETE, () => this.checkIconShow());
    this.icons.addEventListener(ActivityIconManager.ADD_ICON, ({ data }) => this.onIconAdded(data.icon), this);
    // The main screen may put the icon up before the activity's data has come.
    this.hearTaps();
    const flags = this.hub?.Manager.getInstance();
    flags?.addEventListener(HubFlagManagerBase.FLAG_CHANGE, () => this.checkFlag(), this);
    flags?.addEventListener(HubFlagManagerBase.CHECK_ICON_SHOW, () => this.checkIconShow(), this);
  }

  /** Runs `checkIconShow` whenever the icon's countdown ends. For `listNotification`. */
  protected checkAtCountdownEnd(): void {
    this.icons.addEventListener(
      ActivityIconManager.ODD_TIME_COMPLETE,
      ({ data }) => {
        if (data === this.sortIconId) this.checkIconShow();
      },
      this,
    );
  }

  private showIcon(): void {
    const shown = this.icon;
    const icon = shown ?? this.createIcon();
    if (!icon) return;
    this.isPuttingUp = true;
    this.icons.addRightUpIcon(icon);
    this.isPuttingUp = false;
    this.refreshIcon(icon, !shown);
  }

  private refreshIcon(icon: ActivityIcon, isNew: boolean): void {
    this.hearTaps();
    icon.lastSeconds = this.lastSeconds;
    if (isNew) this.addIconCB();
    this.checkFlag();
  }

  private hideIcon(): void {
    if (this.icon) this.icons.disposeIcon(this.sortIconId);
    this.tapListener?.cancel();
  }

  private hearTaps(): void {
    if (!this.tapListener?.live) this.tapListener = this.icons.onTap(this.sortIconId, this.openByIcon, this);
  }

  /** The presentation of a function brings its icon, and may have waited until the activity was over. */
  private onIconAdded(icon: ActivityIcon): void {
    if (icon.sortId !== this.sortIconId || this.isPuttingUp) return;
    if (!this.icons.activityIconInitComplete || !this.ownsIcon) return;
    if (this.isOpen) this.refreshIcon(icon, true);
    else this.hideIcon();
  }
}
