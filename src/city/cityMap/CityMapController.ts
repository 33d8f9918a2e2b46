/*
 * Reacts to bus events and server messages around the campaign map and holds its one scene and one
 * info panel, both created on first use and kept. Opening adds the scene, announces the new map
 * and then loads the region; leaving resets all that in clearMap. Each M_MAP_INFO moves the
 * position in the manager, reloads an open map, queues what the conquest unlocks and at last emits
 * UPDATE_CITY_MAP. The guide is called when the map has arrived at the next city and when a panel
 * opens.
 */
import { FightManager } from '#battle/FightManager';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { SceneBaseController } from '#core/app/SceneBaseController';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { C_CITY_MAP_DEF_GENERAL, M_CITY_MAP_DEF_GENERAL, M_MAP_INFO } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { languageTexts } from '#ui/util/languageTexts';
import { MAP_TYPE } from '../MapConst';
import { CityInfoPanel } from './CityInfoPanel';
import { CityMap } from './CityMap';
import type { CityMapBaseVo } from './CityMapBaseVo';
import { CityMapGuide } from './CityMapGuide';
import { CityMapManager } from './CityMapManager';
import { CityScene } from './CityScene';

const word = languageTexts({ mapFailed: 100095 });

/**
 * The value of each parameter is the id of a city whose conquest opens a slot.
 */
const SLOT_PARAMS = [
  SysParamConst.PREP_EXPE_ADD_1,
  SysParamConst.PREP_EXPE_ADD_2,
  SysParamConst.PREP_EXPE_ADD_3,
  SysParamConst.PREP_EXPE_ADD_4,
];
/** Only the cities after this one can open a city of the country war. */
const LAST_CITY_BEFORE_WAR = 313;

/** Opens and leaves the campaign map, follows the player's position on it, and opens the panels of its cities. */
export class CityMapController extends SceneBaseController {
  scene: CityScene | undefined;
  infoPanel: CityInfoPanel | undefined;
  private readonly manager = CityMapManager.getInstance();
  private readonly guide = new CityMapGuide(this);

  static getInstance(): CityMapController {
    return singleton(CityMapController);
  }

  override get mapType(): MAP_TYPE {
    return MAP_TYPE.CITY_MAP;
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_CITY_MAP, ({ data }) => this.openMap(data ?? {}));
    this.on(EventName.OPEN_CITY_INFO_PANEL, ({ data }) => this.openInfoPanel(data.cityVo));
    this.on(EventName.SOCKET_CLOSE, () => this.manager.forgetPosition());
    // Makes up for the reload that was skipped while the battle ran.
    this.on(EventName.FIGHT_RESULT_OVER, this.reloadMap);
    this.on(EventName.ENTER_CITY_MAP_COMPLETE, () => this.guide.showGuide());
    this.on(EventName.CLOSE_GUIDE, ({ data }) => this.guide.onStepClosed(data));
    this.on(EventName.CLOSE_STORY, ({ data }) => this.guide.onStoryClosed(data));
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_MAP_INFO, this.onMapInfo);
    this.onMsg(M_CITY_MAP_DEF_GENERAL, ({ generalId }) => {
      // The request names no city, so the reply can only mean the next one.
      const panel = this.infoPanel;
      // A reply that comes after the panel was closed, or turned to another city, is dropped.
      if (panel?.isPop && panel.cityVo.id === this.manager.currCityId) panel.setCityMasterList(generalId);
    });
  }

  protected override clearMap(): void {
    if (!this.scene) return;
    this.infoPanel?.close();
    // Also ends a load that is still under way, with its clouds.
    this.scene.reset();
    LayerManager.sceneLayerRemoveChild(this.scene);
    this.manager.mapIsPop = false;
    // Whatever region was looked at, the next visit begins at the front.
    this.manager.currRegion = this.manager.currCity?.regionId ?? this.manager.currRegion;
  }

  private openMap({ region = 0, isAutoClose = false, isOpenInfo = false }): void {
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_CITY_MAP, true)) return;
    const scene = this.scene ?? this.createScene();
    // Shown already and asked to toggle: this call leaves the map instead of loading it again.
    if (isAutoClose && LayerManager.sceneLayerHasContains(scene)) {
      this.onEnterMainCity(this.mapType);
      return;
    }
    SoundUtil.playEffectSound('click_main_war');
    // Region 0, the default, keeps the region the manager has.
    if (region > 0) this.manager.currRegion = region;
    LayerManager.sceneLayerAddChild(scene);
    this.manager.mapIsPop = true;
    if (isOpenInfo && this.manager.currCity) this.openInfoPanel(this.manager.currCity);
    this.dispatcher.emit(EventName.ENTER_NEW_MAP, { mapType: this.mapType });
    // A listener may have sent the player on.
    if (this.manager.mapIsPop) scene.mapView.loadMap();
  }

  private createScene(): CityScene {
    this.scene = new CityScene();
    // Added once with the scene, which is kept, so later visits do not add a second listener.
    this.scene.mapView.addEventListener(CityMap.LOAD_FAILED, this.onLoadFailed, this);
    return this.scene;
  }

  private onLoadFailed(): void {
    Alert.ask({
      text: word('mapFailed'),
      // The player may have left the map while the question was open; then there is nothing to
      // leave.
      onOk: () => this.manager.mapIsPop && this.onEnterMainCity(this.mapType),
    });
  }

  private openInfoPanel(city: CityMapBaseVo): void {
    this.infoPanel ??= new CityInfoPanel();
    this.infoPanel.openPanelByParam(city);
    // Sent for passed cities too, whose reply is then dropped. The panel is opened first, as the
    // reply is taken only by an open one.
    this.socket.send(C_CITY_MAP_DEF_GENERAL.of({}));
    this.guide.showGuide();
  }

  /** Not under a battle, whose field the clouds would lock. Its end loads the map, which brings the next arrow. */
  private reloadMap(): void {
    if (this.manager.mapIsPop && !FightManager.getInstance().isBattleRunning) this.scene?.mapView.loadMap();
  }

  private onMapInfo({ regionId, cityId }: M_MAP_INFO): void {
    const { manager } = this;
    // Comes first: the reload needs the new position, and lastCityId then names the city just
    // left.
    manager.setPosition(regionId.value, cityId.value);
    this.reloadMap();
    const { lastCityId } = manager;
    if (SLOT_PARAMS.some((id) => SysParamManager.getInstance().getSysCount(id) === lastCityId)) {
      manager.queueExpeOpenShow?.();
    }
    // Leaving 313 queues nothing, leaving 314 does. Both shows are queued before the event below,
    // so its listeners find them waiting.
    if (lastCityId > LAST_CITY_BEFORE_WAR) manager.queueWarCityShow?.(lastCityId);
    this.dispatcher.emit(EventName.UPDATE_CITY_MAP, lastCityId);
  }
}
