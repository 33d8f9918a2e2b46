/*
 * Routes application events to one main screen, which is not built until the function-open data is
 * complete, so handlers must cope with its absence. The shared MainUIManager holds the map type,
 * the visibility and any level-up waiting to be shown; its UI_SHOW_CHANGE event leads to
 * showParts, which puts the view on its layer or takes it off. Dots on the home and world buttons
 * are worked out afresh from that state at each relevant change. Tutorial events end in
 * guideToIcon, while level-ups and power changes go to their own views, made at first use.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { LayerManager } from '#core/app/LayerManager';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { type GuideOptions, GuideUtil } from '#guide/GuideUtil';
import type { PropsVo } from '#items/PropsVo';
import { C_WORLD_LEVEL, M_WORLD_LEVEL } from '#protocol';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MeleeEnterManager } from '#war/melee/enter/MeleeEnterManager';
import { MeleeManager } from '#war/melee/MeleeManager';
import { ActivityIconConst, ActivityIconPosType } from '../ActivityIconConst';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE, UI_TYPE } from '../MapConst';
import { HudFade } from '../shared/HudFade';
import { HudFightUpView } from './head/HudFightUpView';
import { MainUI } from './MainUI';
import { RoleLevelUpPanel } from './popups/RoleLevelUpPanel';

/** The story after which the player chooses a name. */
const NAMING_STORY = 3;

/** Builds and shows the head-up display, points tutorial arrows at it, and presents level-ups and power changes. */
export class MainUIController extends Controller {
  private readonly manager = MainUIManager.getInstance();
  private mainUI: MainUI | undefined;
  private levelUpPanel: RoleLevelUpPanel | undefined;
  private fightUpView: HudFightUpView | undefined;

  static getInstance(): MainUIController {
    return singleton(MainUIController);
  }

  override gameStartCallBack(): void {
    this.askForWorldLevel();
  }

  /** Points at a button, unless it is closed or its part of the screen is hidden. Folded bars unfold first. */
  guideToIcon(iconId: number, options: GuideOptions = {}): void {
    const icon = this.manager.getIcon(iconId);
    if (!icon?.parent) return;
    // Comparing with false matters: before the main screen is built the value is undefined, and no
    // unfolding is asked for.
    if (this.mainUI?.isShown === false) this.manager.switchUI(true);
    this.mainUI?.onResizeHandler();
    // A parent is not enough. When showParts has detached the whole main screen, its buttons still
    // have their parents but are off the stage, and an arrow would have nothing visible to point
    // at.
    if (!icon.onStage) return;
    const isInRightBar = ActivityIconConst.getTypeBySortId(iconId) === ActivityIconPosType.RIGHT;
    const plainDir = options.arrowDir ?? (isInRightBar ? ArrowDir.RIGHT : ArrowDir.DOWN);
    // A message overrides even a direction given by the caller: with showMsg set the arrow is
    // LEFT_UP. Without one, the caller's direction wins over the bar's default. The spread has to
    // come first, or the original arrowDir would replace this choice.
    GuideUtil.pointAt(icon, { ...options, arrowDir: options.showMsg ? ArrowDir.LEFT_UP : plainDir });
  }

  protected override listNotification(): void {
    hearReconnect(this.askForWorldLevel, this);
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.createMainUI);
    this.on(EventName.FUNCTION_ADD_ICON, ({ data }) => this.onAddIcon(data.id, data.isTween));
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, ({ data }) => {
      // An unknown function, or one that has no button id, is passed on as 0.
      this.mainUI?.landButton(FunctionOpenManager.getInstance().getFunctionOpenVo(data.id)?.downId ?? 0);
    });
    this.on(EventName.SHOW_MAIN_UI, () => HudFade.getInstance().fade(true));
    this.on(EventName.HIDE_MAIN_UI, () => HudFade.getInstance().fade(false));
    this.on(EventName.ENTER_NEW_MAP, ({ data }) => this.onEnterNewMap(data.mapType));
    this.on(EventName.OPEN_LEVEL_UP_PANEL, ({ data }) => this.onOpenRoleLevelUpPanelHandler(data.list, data.addLv));
    this.on(EventName.FIGHT_RESULT_OVER, this.showWaitingLevelUp);
    // The flag is passed on as it is, undefined included, because showParts leaves the folding
    // alone when it gets no value.
    this.manager.addEventListener(MainUIManager.UI_SHOW_CHANGE, ({ data }) => this.showParts(data?.isSwitch), this);
    this.manager.addEventListener(MainUIManager.WORLD_AWARD_CHANGE, this.checkFlag, this);
    ThingTipManager.getInstance().addEventListener(ThingTipManager.FLAG_VALUE_CHANGE, this.checkFlag, this);
    const { roleInfo } = RoleManager.getInstance();
    roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_FIGHT, ({ data }) => this.showFightUp(data), this);
    this.listenToTutorial();
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_WORLD_LEVEL, ({ level }) => {
      this.manager.worldLevel = level.value;
    });
  }

  private askForWorldLevel(): void {
    this.socket.send(C_WORLD_LEVEL.of({}));
  }

  private listenToTutorial(): void {
    this.on(EventName.GUIDE_TO_ROLE_ICON, ({ data }) => this.onGuideToRoleIcon(data?.cusDir, data?.showMsg));
    this.on(EventName.GUIDE_TO_SHORT_ICON, ({ data }) => this.guideToIcon(data.cusIcon));
    this.on(EventName.GUIDE_TO_INTERIOR_ICON, () => this.guideToIcon(ActivityIconConst.ICON_INTERIOR));
    this.on(EventName.GUIDE_TO_MAIN_CITY, ({ data }) => {
      // Locking is the default when the event carries no data. An explicit false switches off both
      // the lock and the pixel hit, since the two options share this value.
      const isLock = data?.isLock ?? true;
      const options = { lockView: isLock, usePixelHit: isLock, showMsg: data?.showMsg };
      this.guideToIcon(ActivityIconConst.ICON_CITY_MAP, options);
    });
    this.on(EventName.CLOSE_STORY, ({ data }) => {
      if (data !== NAMING_STORY || !GuideManager.getInstance().checkNeedGuide(GuideConst.GUIDE_INDEX_3)) return;
      this.dispatcher.emit(EventName.OPEN_CHANGE_NAME_PANEL);
    });
  }

  private createMainUI(): void {
    // A repeated completion event stops here, so a second main screen is never stacked on the
    // first.
    if (this.mainUI) return;
    this.mainUI = HudFade.getInstance().add(new MainUI());
    // A map entered before the view existed could not update it, because onEnterNewMap skips a
    // missing view. This makes up for it.
    if (this.manager.curMapType !== MAP_TYPE.MAIN_CITY) this.mainUI.updateCityMap();
    // On the stage before it says that it is complete: the tutorial then points at its buttons.
    this.showParts();
    this.mainUI.initOpenList();
    // Earlier calls could set the home dot but had no world button to reach, so the flags are
    // worked out once more now that the view exists.
    this.checkFlag();
  }

  /**
   * Brings the view in line with the manager and may be called at any time, also before the view
   * exists. Hiding only detaches the view, so the same instance comes back later. The parent test
   * keeps a repeated call from adding it again, and index 0 puts it beneath whatever else the
   * layer holds.
   */
  private showParts(isSwitch?: boolean): void {
    const { mainUI } = this;
    if (!mainUI) return;
    if (!this.manager.hasMainUIShow) mainUI.removeFromParent();
    else if (!mainUI.parent) LayerManager.mainUILayer.addChildAt(mainUI, 0);
    // The argument is negated because removeGroup takes true for removal: a part that should be
    // visible gives false.
    mainUI.removeGroup(!this.manager.getUIIsShow(UI_TYPE.RIGH_DOWN));
    // Only undefined means that folding was not mentioned; false is a real order and has to get
    // through.
    if (isSwitch !== undefined) mainUI.hideOrShowGroup(isSwitch);
  }

  private onAddIcon(funId: number, isTween: boolean): void {
    const vo = FunctionOpenManager.getInstance().getFunctionOpenVo(funId);
    // A missing entry and a button id of 0 both end here, as there is no bar button to open.
    if (!vo?.downId) return;
    // The button flies in only if the function announces itself and has a positive flyId; a flyId
    // of 0 gives a plain opening even when the tip is on.
    const isFly = vo.isShowTip && vo.flyId > 0;
    const type = ActivityIconConst.getTypeBySortId(vo.downId);
    if (type === ActivityIconPosType.BOTTOM) this.mainUI?.setBottomBtnOpen(vo.downId, isTween, isFly);
    // Types other than BOTTOM and RIGHT pass both tests without effect, so the icon of a city
    // building changes no bar.
    if (type === ActivityIconPosType.RIGHT) this.mainUI?.setRightBtnOpen(vo.downId, isTween, isFly);
  }

  private onEnterNewMap(mapType: MAP_TYPE): void {
    // Stored before the other steps because checkFlag reads the map type back from the manager; in
    // another order the dots would be those of the map just left.
    this.manager.curMapType = mapType;
    this.manager.setUIShow();
    this.mainUI?.updateCityMap();
    this.checkFlag();
  }

  /**
   * The enter manager's flag counts by itself, whereas a melee award counts only while the melee
   * is open.
   */
  private get hasWorldAward(): boolean {
    const { isOpen, hasAward } = MeleeManager.getInstance();
    return MeleeEnterManager.getInstance().isFlag || (isOpen && hasAward);
  }

  /** The button that leads home says that the city wants attention; at home, the world button says it of the wars. */
  private checkFlag(): void {
    const { curMapType: map, isFlag } = this.manager;
    // Called with false as well, so that leaving the city map also clears the dot. In a country
    // war with isFlag true, for example, the home button gets false here and the world button gets
    // true below.
    setIconDot({ downId: ActivityIconConst.ICON_CITY_MAP }, map === MAP_TYPE.CITY_MAP && isFlag);
    const isHome = map === MAP_TYPE.MAIN_CITY || map === MAP_TYPE.CITY_MAP;
    if (isHome) this.mainUI?.updateWorldFlag(this.hasWorldAward, -10, 1);
    else this.mainUI?.updateWorldFlag(map === MAP_TYPE.COUNTRY_WAR && isFlag);
  }

  private onGuideToRoleIcon(arrowDir: ArrowDir | undefined, showMsg: string | undefined): void {
    const touchCB = () => OpenLinkUtil.openByEvent(EventName.OPEN_MASTER_DETAIL_PANEL);
    this.guideToIcon(ActivityIconConst.ICON_ROLE, { arrowDir, showMsg, touchCB, touchCBThisObj: this });
  }

  private onOpenRoleLevelUpPanelHandler(list: PropsVo[] | undefined, addLv: number): void {
    // With no list, or with this guide still due, the level-up is dropped for good: it is not kept
    // for showWaitingLevelUp.
    if (!list || GuideManager.getInstance().needToGuide(GuideConst.GUIDE_INDEX_18)) return;
    if (this.manager.isBattleResultShown()) {
      // Kept until FIGHT_RESULT_OVER. There is one place for it, so a later level-up replaces an
      // earlier one that is still waiting.
      this.manager.lvUpAwardList = list;
      this.manager.addLv = addLv;
    } else this.showLevelUp(list, addLv);
  }

  private showWaitingLevelUp(): void {
    const { lvUpAwardList, addLv } = this.manager;
    // The list stays in the manager after it is shown, so hasShown is what stops it from opening
    // again after each later fight. Before the first panel exists the test yields undefined, and
    // the list is shown.
    if (lvUpAwardList && !this.levelUpPanel?.hasShown(lvUpAwardList)) this.showLevelUp(lvUpAwardList, addLv);
  }

  private showLevelUp(list: PropsVo[], addLv: number): void {
    // The panel is made once and kept, which hasShown depends on: a new panel each time would not
    // know the lists shown before.
    this.levelUpPanel ??= new RoleLevelUpPanel();
    this.levelUpPanel.open();
    this.levelUpPanel.setData(list, addLv);
  }

  /** Over the panels, where most power is gained; not at login, nor over a battle. */
  private showFightUp(change: number): void {
    // Without a parent the main screen is either not built yet or detached by showParts. The
    // change is then dropped rather than queued.
    if (change === 0 || !this.mainUI?.parent) return;
    this.fightUpView ??= new HudFightUpView();
    // The same banner is added again each time. If it is still playing, setData restarts it with
    // the new change.
    LayerManager.msgLayer.add(this.fightUpView).setData(change);
  }
}
