/*
 * Decides whether the player starts on the campaign map or in the main city, and puts the city
 * scene on its layer or takes it off. The start hook leads to `dispatchStart`, which opens the
 * scene itself or emits `ENTER_NEW_MAP`; this controller hears that event too and opens the scene
 * from there. One scene object serves all visits.
 */
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { SceneBaseController } from '#core/app/SceneBaseController';
import { SoundConst } from '#core/lib/SoundConst';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE } from '../MapConst';
import { afterFunctionList } from './afterFunctionList';
import { MainCity } from './MainCity';
import { resumeMainStep } from './resumeMainStep';

/** Picks the first scene, takes the tutorial up where it was left, and shows the main city while it is the map. */
export class MainCityController extends SceneBaseController {
  private scene: MainCity | undefined;

  static getInstance(): MainCityController {
    return singleton(MainCityController);
  }

  override get mapType(): MAP_TYPE {
    return MAP_TYPE.MAIN_CITY;
  }

  override gameStartCallBack(): void {
    // Only the campaign branch of `dispatchStart` asks the function gate, so only that case has to
    // wait for the list.
    if (this.startsOnCampaign) afterFunctionList(this.dispatchStart, this);
    else this.dispatchStart();
  }

  openMainCity(withCloud = true): void {
    this.scene ??= new MainCity();
    // A scene that is already up is neither added nor loaded again, but the sound and the music
    // below still start.
    if (!LayerManager.sceneLayerHasContains(this.scene)) {
      LayerManager.sceneLayerAddChild(this.scene);
      this.scene.loadMap(withCloud);
    }
    SoundUtil.playEffectSound('click_back_city');
    SoundUtil.playBgMusic(SoundConst.MAIN_CITY);
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.ENTER_NEW_MAP, ({ data }) => data.mapType === this.mapType && this.openMainCity());
    // Before the first opening there is no scene, and the request is dropped.
    this.on(EventName.MAINCITY_BUILD_SHOW_TO, ({ data }) => this.scene?.setCameraByBuild(data.id));
    this.on(EventName.NOMAL_GUIDE_TO_BUILD, ({ data }) => {
      // Has to come before `guideBuild`, or it could close the arrow that was just asked for.
      this.dispatcher.emit(EventName.CLOSE_GUIDE);
      this.scene?.guideBuild(data.id, data.cusDir, data.showMsg, data.uiCode);
    });
    this.on(EventName.RESUME_GUIDE, this.gameStartCallBack);
  }

  /** The scene keeps its buildings, its picture and its camera for the return. */
  protected override clearMap(): void {
    if (this.scene) LayerManager.sceneLayerRemoveChild(this.scene);
  }

  private get startsOnCampaign(): boolean {
    return GuideManager.getInstance().needToGuide(GuideConst.GUIDE_INDEX_17);
  }

  private dispatchStart(): void {
    // The tutorial is asked again because the wait for the list may lie in between. If the map's
    // function is closed, the player lands in the city instead.
    if (this.startsOnCampaign && FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_CITY_MAP)) {
      this.dispatcher.emit(EventName.OPEN_CITY_MAP);
    } else if (MainUIManager.getInstance().curMapType === this.mapType) this.openMainCity(false);
    // After a lost connection another map can be up, which has to hear that it is left.
    else this.dispatcher.emit(EventName.ENTER_NEW_MAP, { mapType: this.mapType });
    resumeMainStep();
  }
}
