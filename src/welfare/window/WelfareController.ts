/*
 * Joins the separate welfare features to one icon and one window. Starting it starts the tab
 * controllers as well, and the start of the game is passed on to them. Dots flow upwards: a
 * feature sets its tab's flag in the manager, whose change event makes this controller recompute
 * the single dot on the icon.
 */
import { ActivityBaseController } from '#activities/ActivityBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { ConquerTargetManager } from '#guide/conquest/ConquerTargetManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { AchieveController } from '../achieve/AchieveController';
import { ActiveCodeController } from '../activeCode/ActiveCodeController';
import { LvlGiftController } from '../levelGift/LvlGiftController';
import { SignInController } from '../signIn/SignInController';
import { WELFAREYPE } from './WelfareConst';
import { WelfareManager } from './WelfareManager';
import { WelfarePanel } from './WelfarePanel';

/**
 * These are started and told of the game's start in this order. A controller missing here gets
 * neither call from this class.
 */
const TAB_CONTROLLERS = [SignInController, ActiveCodeController, LvlGiftController, AchieveController];

/** Owns the welfare icon and its window, and starts the controllers of the tabs. */
export class WelfareController extends ActivityBaseController {
  private readonly manager = WelfareManager.getInstance();

  static getInstance(): WelfareController {
    return singleton(WelfareController);
  }

  /**
   * The icon does not depend on an activity's schedule; the function gate named by `funcOpenId` is
   * what `openPanel` checks.
   */
  override get isOpen(): boolean {
    return true;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_FUND_WELFARE;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_WELFARE;
  }

  override init(): void {
    for (const tab of TAB_CONTROLLERS) tab.getInstance().init();
    // The icon has no data of its own to wait for.
    this.gHasData = true;
    super.init();
  }

  override gameStartCallBack(): void {
    for (const tab of TAB_CONTROLLERS) tab.getInstance().gameStartCallBack();
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_WELFARE_PANEL, ({ data }) => this.openPanel(data));
    // The event carries the id of whichever function has opened, so others are ignored.
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, ({ data }) => data.id === this.funcOpenId && this.checkFlag());
    this.manager.addEventListener(WelfareManager.FLAG_CHANGE, this.checkFlag, this);
    const targets = ConquerTargetManager.getInstance();
    // The conquest targets have no controller in the list above, so their award state is copied
    // into the tab's flag here on each update.
    const flagTargets = () => this.manager.setFlag(WELFAREYPE.CONQUER_TARGET, targets.hasAward);
    targets.addEventListener(ConquerTargetManager.CONQUER_TARGET_INFO_UPDATE, flagTargets, this);
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.hasFlag());
  }

  protected override openPanel(tab?: WELFAREYPE): void {
    if (!FunctionOpenManager.getInstance().isOpen(this.funcOpenId, true)) return;
    // An open event without a tab leads to the sign-in page. The tab numbers start at 1, so `||`
    // cannot swallow a real one.
    singleton(WelfarePanel).showPanel(tab || WELFAREYPE.SIGN_IN);
  }
}
