import { ActivityIconConst, ActivityIconPosType } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { CityMapConst } from '#city/cityMap/CityMapConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { clock, type Point, stage, tween } from '#engine';
import { C_FUNCTION_OPEN_LIST, M_ADD_FUNCTION_OPEN, M_FUNCTION_OPEN_LIST } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { FunctionOpenManager } from '../FunctionOpenManager';
import { GuideConst } from '../GuideConst';
import { GuideManager } from '../GuideManager';
import { StoryManager } from '../story/StoryManager';
import { FunctionOpenView } from './FunctionOpenView';
import { flyIcon } from './flyIcon';

/** From the lower right corner of the stage to where the two bars meet. */
const BAR_CORNER = 50;

/** Opens functions on the server's word or as the player advances, and presents them one at a time. */
export class FunctionOpenController extends Controller {
  private readonly manager = FunctionOpenManager.getInstance();
  private readonly gWaitIds = this.manager.waitIds;
  private view: FunctionOpenView | undefined;

  static getInstance(): FunctionOpenController {
    return singleton(FunctionOpenController);
  }

  override gameStartCallBack(): void {
    this.askForList();
  }

  /** Opens every function whose conditions are met by now. */
  checkOpenIds(): void {
    const level = RoleManager.getInstance().roleInfo.playerLvl;
    const cityId = CityMapManager.getInstance().currCityId;
    if (!this.manager.openListDataInitComplete || !level || cityId === CityMapConst.NO_POSITION) return;
    const { worldLevel } = MainUIManager.getInstance();
    for (const id of this.manager.getOpenFunctionIds(level, cityId, worldLevel)) this.openFunction(id);
  }

  /** Presents an open function, as soon as the screen is free. */
  addFunOpenIcon(funId: number): void {
    const vo = this.manager.getFunctionOpenVo(funId);
    if (!vo?.isOpened) return;
    if (this.isScreenHeld || (vo.isShowTip && this.manager.isShowing)) {
      this.gWaitIds.add(funId);
      // Whatever holds the screen may go without a word.
      Timer.add(Timer.SECOND, 0, this, this.checkShowOpenIds);
      return;
    }
    this.gWaitIds.delete(funId);
    if (vo.isShowTip) {
      this.manager.isShowing = true;
      this.view ??= new FunctionOpenView();
      this.view.show(vo);
    } else this.addIcon(funId);
  }

  protected override listNotification(): void {
    hearReconnect(this.askForList, this);
    this.on(EventName.CLOSE_LEVEL_UP_PANEL, this.onProgress);
    this.on(EventName.CLOSE_CONQUER_SHOW_FUN_OPEN, this.onProgress);
    this.on(EventName.UPDATE_CITY_MAP, this.onProgress);
    MainUIManager.getInstance().addEventListener(MainUIManager.WORLD_LEVEL_CHANGE, this.onProgress, this);
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, this.onLevelChange, this);
    this.on(EventName.FIGHT_RESULT_OVER, this.onScreenFreed);
    this.on(EventName.EXPE_OPEN_SHOW_OVER, this.onScreenFreed);
    this.on(EventName.COUNTRY_WAR_OPEN_CITY_SHOW_OVER, this.onScreenFreed);
    this.on(EventName.CLOSE_STORY, this.onScreenFreed);
    this.on(EventName.FUNCTION_ADD_ICON_REQUEST, ({ data }) => this.addFunOpenIcon(data));
    this.on(EventName.FUNCTION_OPEN_FLY_ICON, ({ data: { data, image } }) => {
      flyIcon(image, this.placeOfIcon(data.flyId), () => {
        this.addIcon(data.id);
        this.flyComCallBack();
      });
    });
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_FUNCTION_OPEN_LIST, this.onList);
    this.onMsgAfterConfig(M_ADD_FUNCTION_OPEN, ({ functionId }) => this.openFunction(functionId));
  }

  /** Dialogs count too: the level-up and award panels come with the very progress that opens a function. */
  private get isScreenHeld(): boolean {
    if (MainUIManager.getInstance().lvUpAwardList) return true;
    if (PopPanelManager.getInstance().openPanels.some((panel) => panel.gIsSubPanel)) return true;
    if (LayerManager.topPopLayer.children.some((view) => view instanceof PopPanel)) return true;
    return StoryManager.getInstance().isStoryIng || this.manager.screenHolders.some((isUp) => isUp());
  }

  private askForList(): void {
    this.socket.send(C_FUNCTION_OPEN_LIST.of({}));
  }

  /** A later list brings what opened while the connection was lost. */
  private onList({ functionOpenList }: M_FUNCTION_OPEN_LIST): void {
    for (const id of functionOpenList) this.openFunction(id);
    if (this.manager.openListDataInitComplete) return;
    this.manager.openListDataInitComplete = true;
    this.dispatcher.emit(EventName.FUNCTION_OPEN_INIT_COMPLETE);
  }

  /** What opens before the first list is complete is no news: the main screen is built with it. */
  private openFunction(id: number): void {
    const vo = this.manager.getFunctionOpenVo(id);
    if (!vo || vo.isOpened) return;
    this.manager.setFunctionOpen(id);
    if (!this.manager.openListDataInitComplete) return;
    this.dispatcher.emit(EventName.FUNCTION_ADD, id);
    if (vo.isNeedShow) this.addFunOpenIcon(id);
  }

  private onProgress(): void {
    this.checkOpenIds();
    this.onScreenFreed();
  }

  /** The opening tutorial shows no level-up panel, whose closing would start the scan. */
  private onLevelChange(): void {
    if (GuideManager.getInstance().needToGuide(GuideConst.GUIDE_INDEX_18)) this.checkOpenIds();
  }

  /** Not at once: another listener of the same event may start the next story or show. */
  private onScreenFreed(): void {
    if (this.gWaitIds.size > 0) clock.setTimeout(() => this.checkShowOpenIds(), 0);
  }

  private checkShowOpenIds(): void {
    for (const id of [...this.gWaitIds]) if (!this.manager.isShowing && !this.isScreenHeld) this.addFunOpenIcon(id);
    if (this.gWaitIds.size === 0) Timer.remove(this, this.checkShowOpenIds);
  }

  private addIcon(id: number): void {
    this.dispatcher.emit(EventName.FUNCTION_ADD_ICON, { id, isTween: true });
    this.dispatcher.emit(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, { id });
  }

  private flyComCallBack(): void {
    const { view } = this;
    if (!view?.parent) return;
    tween(view)
      .to({ alpha: 0.3 }, 300)
      .call(() => view.removeFromParent())
      .wait(200)
      .call(() => {
        this.manager.isShowing = false;
        this.checkShowOpenIds();
      });
  }

  /** The centre of the function's icon on the stage. */
  private placeOfIcon(funId: number): Point | null {
    const vo = this.manager.getFunctionOpenVo(funId);
    if (!vo?.downId) {
      const icon = vo?.upResId ? ActivityIconManager.getInstance().getRightUpIconByIndex(vo.upSortId) : null;
      return icon?.getStageRect().center ?? null;
    }
    const hud = MainUIManager.getInstance();
    const isBuilding = ActivityIconConst.getTypeBySortId(vo.downId) === ActivityIconPosType.CITY;
    const isAway = isBuilding && hud.curMapType !== MAP_TYPE.MAIN_CITY;
    const icon = hud.getIcon(isAway ? ActivityIconConst.ICON_CITY_MAP : vo.downId);
    if (!icon) return null;
    // A new button joins its bar only after the flight, and one of a folded bar has no place either.
    return icon.onStage ? icon.getStageRect().center : { x: stage.width - BAR_CORNER, y: stage.height - BAR_CORNER };
  }
}
