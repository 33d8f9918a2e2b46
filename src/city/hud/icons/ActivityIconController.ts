/*
 * Turns announcements of the game into changes of the activity icons at the top right and of the
 * icon groups of three war maps. The activity icons live in the icon manager, and one view, built
 * when the open functions are first known, lays them out from its lists. Each group keeps its own
 * ids and builds its view when its map is first shown. Every change of the main screen's parts
 * runs through one handler, which decides what is attached, lowered or folded.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { FunctionOpenVo } from '#guide/FunctionOpenVo';
import { ActivityIconManager } from '../../ActivityIconManager';
import { MainUIManager } from '../../MainUIManager';
import { UI_TYPE } from '../../MapConst';
import { HudFade } from '../../shared/HudFade';
import { RightUpIconView } from './RightUpIconView';
import { SceneIconGroup } from './SceneIconGroup';

/**
 * A shown group folds the activity icons, but CHANGE_ACTIVITY_ICON_STATE can unfold them
 * meanwhile; they then stand this much lower.
 */
const BELOW_GROUP_Y = 90;

/** Builds and shows the activity icons at the top right, and the icon groups of the war maps. */
export class ActivityIconController extends Controller {
  /**
   * Must stay above the groups: fields are initialised in order, and the groups read their fixed
   * ids from it.
   */
  private readonly manager = ActivityIconManager.getInstance();
  /**
   * The callback runs once, after the group's first icons are made and attached. The flag is set
   * before the event, so a listener that reads it already finds it true.
   */
  private readonly war = new SceneIconGroup(UI_TYPE.COUNTRY_WAR, this.manager.warIconKeyList, () => {
    this.manager.warIconInitComplete = true;
    this.dispatcher.emit(EventName.WAR_ICON_INIT_COMPLETE);
  });
  /**
   * This group sets its flag only and raises no event.
   */
  private readonly melee = new SceneIconGroup(UI_TYPE.MELEE_ICON, this.manager.meleeIconKeyList, () => {
    this.manager.meleeIconInitComplete = true;
  });
  private readonly defense = new SceneIconGroup(UI_TYPE.DEFENSE_ICON, this.manager.defenseIconKeyList, () => {
    this.manager.defenseIconInitComplete = true;
    this.dispatcher.emit(EventName.DEFENSE_ICON_INIT_COMPLETE);
  });
  /**
   * Undefined until the open functions are known. Icons added before that are not lost, since the
   * view reads the manager's lists when it is built.
   */
  private rightUpView: RightUpIconView | undefined;

  static getInstance(): ActivityIconController {
    return singleton(ActivityIconController);
  }

  protected override listNotification(): void {
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.initIconList);
    this.on(EventName.FUNCTION_ADD_ICON, ({ data }) => this.onAddOpenIconHandler(data.id, data.isTween));
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, ({ data }) => this.onLanded(data.id));
    this.on(EventName.CHANGE_ACTIVITY_ICON_STATE, ({ data }) => this.rightUpView?.hideOrShowGroup(data));
    this.on(EventName.ADD_COUNTRY_WAR_ICON, ({ data }) => this.war.add(data));
    this.on(EventName.REMOVE_COUNTRY_WAR_ICON, ({ data }) => this.war.remove(data));
    this.on(EventName.ADD_MELEE_ICON, ({ data }) => this.melee.add(data));
    this.on(EventName.REMOVE_MELEE_ICON, ({ data }) => this.melee.remove(data));
    this.on(EventName.ADD_DEFENSE_ICON, ({ data }) => this.defense.add(data));
    this.on(EventName.REMOVE_DEFENSE_ICON, ({ data }) => this.defense.remove(data));
    const { ADD_ICON, CHANGE_RIGHT_UP_ICON } = ActivityIconManager;
    this.manager.addEventListener(
      ADD_ICON,
      ({ data }) => this.rightUpView?.addIcon(data.icon, data.isTween, data.isFly),
      this,
    );
    this.manager.addEventListener(CHANGE_RIGHT_UP_ICON, () => this.rightUpView?.closeGap(), this);
    const hud = MainUIManager.getInstance();
    hud.addEventListener(MainUIManager.UI_SHOW_CHANGE, ({ data }) => this.onUIShowChangeHandler(data?.isSwitch), this);
  }

  private initIconList(): void {
    // A repeated event must not build a second view.
    if (this.rightUpView) return;
    // Done while there is no view, so the additions cause no layout or tween of their own;
    // initOpenList then places all the icons in one go.
    for (const vo of FunctionOpenManager.getInstance().getRightupIconList()) if (vo.isNeedShow) this.putUp(vo);
    this.rightUpView = HudFade.getInstance().add(new RightUpIconView());
    this.rightUpView.initOpenList();
    this.onUIShowChangeHandler();
    this.manager.activityIconInitComplete = true;
    this.dispatcher.emit(EventName.ACTIVITY_ICON_INIT_COMPLETE);
  }

  private onAddOpenIconHandler(funId: number, isTween: boolean): void {
    const vo = FunctionOpenManager.getInstance().getFunctionOpenVo(funId);
    // Before the view exists this is skipped, as initIconList puts up what is needed then. A
    // function lacking a picture id or a sort id gets no icon here. With a tip and a flyId above
    // 0, the icon waits for the flying picture until onLanded.
    if (this.rightUpView && vo?.upResId && vo.upSortId) this.putUp(vo, isTween, vo.isShowTip && vo.flyId > 0);
  }

  private putUp(vo: FunctionOpenVo, isTween = false, isFly = false): void {
    this.manager.addRightUpIcon(this.manager.createIcon(vo.upResId, vo.upSortId, vo.showEffect), isTween, isFly);
  }

  private onLanded(funId: number): void {
    const sortId = FunctionOpenManager.getInstance().getFunctionOpenVo(funId)?.upSortId ?? 0;
    // The icon may be gone by the time the picture lands.
    const icon = this.manager.getRightUpIconByIndex(sortId);
    if (icon) this.rightUpView?.landIcon(icon);
  }

  /**
   * An event without data, or without isSwitch, passes undefined and so counts as true. With false
   * the activity icons are folded even where no group is shown.
   */
  private onUIShowChangeHandler(isSwitch = true): void {
    const groups = [this.war, this.melee, this.defense];
    const view = this.rightUpView;
    if (view) {
      if (!MainUIManager.getInstance().getUIIsShow(UI_TYPE.LEFE_UP)) view.removeFromParent();
      else if (!view.parent) LayerManager.mainUILayer.addChild(view);
      // Asks the main screen's state, not the groups' views, so it is right although the groups
      // are updated only below. Entering a melee map gives y 90 and folded icons; back in the
      // city, y is 0 and they unfold.
      const hasGroup = groups.some((group) => group.isShown);
      view.y = hasGroup ? BELOW_GROUP_Y : 0;
      view.hideOrShowGroup(isSwitch && !hasGroup);
    }
    // Outside the check above, because a group can be shown before the activity view exists.
    for (const group of groups) group.update();
  }
}
