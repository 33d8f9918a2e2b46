import { Box, GameTouch, type Point, Rect, Stage, stage } from '#engine';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { ScaleCompoment } from '#ui/widgets/ScaleCompoment';
import { LoadingCloudView } from '../shared/LoadingCloudView';
import { SceneAtmosphere } from '../shared/SceneAtmosphere';
import { MainCityEffectLayer } from './ambient/MainCityEffectLayer';
import { requestBuildGuide } from './buildGuides';
import { MainCityBgLayer } from './MainCityBgLayer';
import { MainCityBuildLayer } from './MainCityBuildLayer';
import { MAIN_CITY_SIZE, MainCityBuildId } from './MainCityConst';

const NORMAL_SCALE = 0.8;
const MAX_SCALE = 1;
/** A camera move jumps out to this scale and zooms in from there. */
const ZOOM_START_SCALE = 0.5;
const ZOOM_MS = 300;
const START_POINT = { x: 1100, y: 600 };
const GUIDE_HOLE = { width: 250, height: 200 };

/** The home scene: the city under a camera that pans and zooms, with its buildings as the doors to the game. */
export class MainCity extends BaseContainer {
  private content: Box;
  private bgLayer: MainCityBgLayer;
  private buildLayer: MainCityBuildLayer;
  private camera: ScaleCompoment;

  /** The clouds pass over it only when the picture is there already. */
  loadMap(withCloud: boolean): void {
    if (!this.bgLayer.isLoadComplete) this.bgLayer.loadMap();
    else if (withCloud) {
      LoadingCloudView.show();
      LoadingCloudView.remove();
    }
    this.showGuide();
  }

  setCameraByPos(point: Point): void {
    if (this.bgLayer.isLoadComplete) this.zoomTo(point);
    else this.camera.setCameraPos(point.x, point.y);
  }

  setCameraByBuild(buildId: number = MainCityBuildId.MainCity): void {
    const item = this.buildLayer.getBuild(buildId);
    if (item) this.setCameraByPos(item);
  }

  /** Zooms onto a building and then points at it; a tap opens `uiCode`, or else the building's own screen. */
  guideBuild(buildId: number, arrowDir = ArrowDir.LEFT, showMsg?: string, uiCode?: number): void {
    const item = this.buildLayer.getBuild(buildId);
    if (!item) return;
    const touchCB = () => OpenLinkUtil.open(uiCode || item.getConfigVo().uiCode);
    this.zoomTo(item, () =>
      GuideUtil.pointAt(item, { area: new Rect(), size: GUIDE_HOLE, arrowDir, showMsg, touchCB }),
    );
  }

  /** Goes on with a tutorial that waits for the city, or else shows its middle. */
  showGuide(): void {
    if (!requestBuildGuide()) this.setCameraByPos(START_POINT);
  }

  protected override configUI(): void {
    this.content = new Box().set({ ...MAIN_CITY_SIZE, scale: NORMAL_SCALE });
    this.bgLayer = this.content.add(new MainCityBgLayer(), MAIN_CITY_SIZE);
    this.buildLayer = this.content.add(new MainCityBuildLayer(), MAIN_CITY_SIZE);
    this.camera = this.add(new ScaleCompoment());
    this.fitStage();
    for (const item of this.buildLayer.getAllBuild()) {
      this.camera.setRegisterList(item, GameTouch.TAP);
      this.camera.setRegisterList(item, GameTouch.BEGIN);
    }
    this.add(new SceneAtmosphere(0.6));
    this.bgLayer.once(MainCityBgLayer.MAINCITY_BG_COMPLETE, this.addEffects, this);
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  private fitStage(): void {
    const { width, height } = stage;
    const minScale = Math.max(width / MAIN_CITY_SIZE.width, height / MAIN_CITY_SIZE.height);
    this.set({ width, height });
    this.camera.setContent(this.content, width, height, Math.max(MAX_SCALE, minScale), minScale);
    // Brings the scale and the position into the new bounds.
    this.camera.scale = this.content.scaleX;
  }

  private addEffects(): void {
    this.content.addChild(new MainCityEffectLayer());
  }

  private zoomTo({ x, y }: Point, done = () => {}): void {
    this.camera.setCameraPosWithScale({ x, y }, false, NORMAL_SCALE, ZOOM_START_SCALE, ZOOM_MS, done, this);
  }
}
