/*
 * Carries a round from its start message to its end. `enter` clears what is left of the last
 * round, sets up the units, aims the camera, shows the view and starts loading; units and pictures
 * then come in independently, and the round opens when both are complete. `loader` doubles as the
 * sign that a round is on the field: without it the view is out of reach for masks, quakes and
 * close-ups.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { SystemManager } from '#core/role/SystemManager';
import { type M_BATTLE_ROUND_START, SettingType } from '#protocol';
import { FightTween } from '../../effects/FightTween';
import { FightKindManager } from '../../FightKindManager';
import { FightManager } from '../../FightManager';
import { RATE } from '../../RATE';
import { SceneManager } from '../../SceneManager';
import { MasterLivething } from '../../shared/MasterLivething';
import { SoldierLivething } from '../../shared/SoldierLivething';
import { CameraController } from '../CameraController';
import { CameraDir } from '../CameraDir';
import { CameraManager } from '../CameraManager';
import type { LivethingVo } from '../LivethingVo';
import { MapManager } from '../MapManager';
import { SceneItemManager } from '../SceneItemManager';
import { FightResLoader } from './FightResLoader';
import { FightSceneView } from './FightSceneView';
import { fightResources } from './fightResources';

/** In the order of the speed button. */
const PLAYER_RATES: readonly number[] = [RATE.X1, RATE.X2, RATE.X3];

/** Builds the battlefield for a round, gives its units their bodies, and takes it all down again. */
export class FightSceneController extends Controller {
  /**
   * Built for the first round and used again for later ones; between rounds it is only taken off
   * the scene layer.
   */
  private view: FightSceneView | undefined;
  /** While a round is on the field. */
  private loader: FightResLoader | undefined;

  static getInstance(): FightSceneController {
    return singleton(FightSceneController);
  }

  protected override listNotification(): void {
    const scene = SceneManager.getInstance();
    scene.addEventListener(SceneManager.ADD_THING, ({ data }) => this.makeBody(data), this);
    scene.addEventListener(SceneManager.THING_INIT_COMPLETE, this.openIfReady, this);
    this.on(EventName.FIGHT_DATA_COMPLETE, ({ data }) => this.enter(data));
    // The rate goes back at the finish already, while the field stays up until `FIGHT_END`.
    this.on(EventName.FIGHT_FINISH, () => scene.resetRate());
    this.on(EventName.FIGHT_END, this.leave);
    this.on(EventName.REQUEST_CHANGE_FIGHT_PLAY_SPEED, this.stepRate);
    this.on(EventName.SYSTEM_SETTING_INFO, this.takeSavedRate);
    this.on(EventName.FIGHT_SCENE_SHOW_MASK, ({ data }) => this.shownView?.setShade(data, true));
    this.on(EventName.FIGHT_SCENE_HIDE_MASK, ({ data }) => this.shownView?.setShade(data, false));
    this.on(EventName.FIGHT_SCENE_QUAKE, ({ data }) => this.shownView?.quake.start(data.obj, data.r));
    this.on(EventName.FIGHT_SCENE_STOP_QUAKE, ({ data }) => this.shownView?.quake.stop(data));
    this.on(EventName.FIGHT_SCENE_DRAW_LITTLE_SCENE, ({ data }) => {
      this.shownView?.showCloseUp(data.livething, data.skillId);
    });
  }

  private get shownView(): FightSceneView | undefined {
    return this.loader && this.view;
  }

  private enter(start: M_BATTLE_ROUND_START): void {
    this.leave();
    const scene = SceneManager.getInstance();
    const pictureId = FightKindManager.getInstance().getFieldPicture(start.cityType.value, start.cityId);
    scene.setUp(start);
    // Has to follow `setUp`, since it reads the general's tile from the army.
    this.aimCamera();
    this.view ??= new FightSceneView();
    LayerManager.sceneLayerAddChild(this.view);
    this.view.start(pictureId);
    FightTween.start();
    this.loader = new FightResLoader(fightResources(pictureId), (share) => {
      // Told before the opening is tried, so that listeners hear of the full share before the
      // scene is entered.
      this.dispatcher.emit(EventName.FIGHT_LOAD_PROGRESS, share);
      this.openIfReady();
    });
    // Only now that `loader` is set: a file reported at once would call `openIfReady`, which sees
    // no round without it.
    this.loader.load();
  }

  private aimCamera(): void {
    const { master } = SceneManager.getInstance().getArmy(CameraManager.getInstance().cameraDir === CameraDir.LEFT);
    if (!master) return;
    const tile = { x: master.bornTileX, y: master.bornTileY };
    CameraController.getInstance().start(MapManager.getInstance().convert2PixelPos(tile));
  }

  /** Called when the last picture is in and when the last unit is spawned; the later of the two opens the round. */
  private openIfReady(): void {
    // A missing loader counts as not done, so units that finish between rounds open nothing.
    if (!this.loader?.isDone || !SceneManager.getInstance().initComplete) return;
    this.dispatcher.emit(EventName.ENTER_FIGHT_SCENE_SUCCESS);
    this.dispatcher.emit(EventName.START_FIGHT_TALK);
  }

  private makeBody(vo: LivethingVo): void {
    const kind = vo.isMaster || vo.isSubMaster ? MasterLivething : SoldierLivething;
    SceneItemManager.getInstance().addElement(kind.create(vo, true));
  }

  private leave(): void {
    // Read first, because `shownView` finds nothing once `loader` is gone. If no round was on the
    // field, the items and the scene are still reset, but the view, camera and tweens are left
    // alone.
    const view = this.shownView;
    this.loader?.reset();
    this.loader = undefined;
    SceneItemManager.getInstance().reset();
    SceneManager.getInstance().reset();
    if (!view) return;
    view.reset();
    LayerManager.sceneLayerRemoveChild(view);
    CameraController.getInstance().reset();
    FightTween.reset();
    SceneItemManager.hurtEffCount = 0;
  }

  private stepRate(): void {
    if (FightManager.getInstance().isPassFight) return;
    const scene = SceneManager.getInstance();
    // The list has to rise for this: the first rate above the present one is next, so X1 leads to
    // X2, X2 to X3, and X3, with none above it, back to X1.
    scene.rate = PLAYER_RATES.find((rate) => rate > scene.originalRate) ?? RATE.X1;
  }

  /** During a battle the settings only echo a tap, and may be older than the next one. */
  private takeSavedRate(): void {
    const scene = SceneManager.getInstance();
    const saved = SystemManager.getInstance().getSettingValueByType(SettingType.fight_play_rate);
    // A missing or zero setting, or one that the speed button does not offer, changes nothing.
    if (saved && PLAYER_RATES.includes(saved) && !scene.hasBattle) scene.takeSavedRate(saved);
  }
}
