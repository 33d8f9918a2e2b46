/*
 * Connects game events with the preview. City and level changes make the manager choose again,
 * while map and fight events decide whether the badge is on the main UI layer. A tap on the badge
 * comes back as OPEN_GUIDE_FUN_PRE_PANEL and opens the panel. Badge and panel are created on first
 * need and then reused.
 */
import { CityMapConst } from '#city/cityMap/CityMapConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { GuideFunPreManager } from './GuideFunPreManager';
import { GuideFunPreShowView } from './GuideFunPreShowView';
import { GuideFunPreView } from './GuideFunPreView';

/** Keeps the preview of the next function current, and its badge on the campaign map only. */
export class GuideFunPreController extends Controller {
  private readonly manager = GuideFunPreManager.getInstance();
  private badge: GuideFunPreShowView | undefined;
  private panel: GuideFunPreView | undefined;

  static getInstance(): GuideFunPreController {
    return singleton(GuideFunPreController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_GUIDE_FUN_PRE_PANEL, this.openPanel);
    this.on(EventName.UPDATE_CITY_MAP, this.checkPreview);
    // The level change is announced by the role object itself and not on the bus, so the listener
    // hangs on this very object.
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, this.checkPreview, this);
    this.on(EventName.ENTER_NEW_MAP, ({ data }) => this.onEnterMap(data.mapType));
    this.on(EventName.FIGHT_END, this.hideBadge);
    this.on(EventName.ENTER_FIGHT_SCENE_SUCCESS, this.hideBadge);
    this.on(EventName.FIGHT_RESULT_OVER, () => this.onEnterMap(MainUIManager.getInstance().curMapType));
  }

  private openPanel(): void {
    this.panel ??= new GuideFunPreView();
    this.panel.open();
  }

  /**
   * With either marker instead of a real city, `preId` keeps its value. A level of 0 is skipped
   * too, since it lies below the level of every row that opens by a positive level and would
   * announce the first of them.
   */
  private checkPreview(): void {
    const { currCityId } = CityMapManager.getInstance();
    if (currCityId === CityMapConst.NO_POSITION || currCityId === CityMapConst.ALL_CONQUERED) return;
    if (RoleManager.getInstance().roleInfo.playerLvl) this.manager.parseCheckPreId();
  }

  /**
   * Also runs after a fight result, with the map the player is then on, to bring back the badge
   * that the fight had hidden.
   */
  private onEnterMap(mapType: MAP_TYPE): void {
    if (mapType === MAP_TYPE.CITY_MAP && CityMapManager.getInstance().mapIsPop && this.manager.preId > 0) {
      this.badge ??= new GuideFunPreShowView();
      LayerManager.mainUILayer.add(this.badge, { right: 64, y: 92 });
    } else this.hideBadge();
  }

  private hideBadge(): void {
    this.badge?.removeFromParent();
  }
}
