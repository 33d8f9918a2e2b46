import { EventName } from '#core/app/EventName';
import { Box, captured, GameTouch, Shape, stage, TAP_SLOP } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { battleStep } from '../../control/battleTime';
import { FightRenderTimer } from '../../control/FightRenderTimer';
import { FightEffect } from '../../effects/FightEffect';
import { MapConst } from '../../MapConst';
import { SceneManager } from '../../SceneManager';
import { CameraController } from '../CameraController';
import { CameraManager } from '../CameraManager';
import { FightLayerManager } from '../FightLayerManager';
import type { Livething } from '../Livething';
import { MapManager } from '../MapManager';
import { SceneItemManager } from '../SceneItemManager';
import { TouchManager } from '../TouchManager';
import { FieldMap } from './FieldMap';
import { LittleScene } from './LittleScene';
import { Quake } from './Quake';

export const EXIT_MARK_EFFECT = 50000;
const { MAP_WIDTH, MAP_HEIGHT, COL_COUNT, MIDDLE_ROW } = MapConst;
const CLOSE_UP = { margin: 40, y: 300 };

const byDepth = (a: Box, b: Box) => a.y - b.y;

/** Draws the battlefield and steps all that stands on it. The player's finger drags the view. */
export class FightSceneView extends BaseContainer {
  quake: Quake;
  /** Holds the layers; the camera moves it. */
  private field: Box;
  /** What a close-up films: the field, but not its offset. */
  private layers: Box;
  private map: FieldMap;
  private shade: Shape;
  private shadedBy: Set<object>;
  private closeUp: LittleScene;
  /** The stage's x at which the finger last moved the view. */
  private dragX: number;
  private isDragging: boolean;

  start(pictureId: number): void {
    this.map.show(pictureId);
    for (const x of [0, COL_COUNT]) {
      const point = MapManager.getInstance().convert2PixelPos({ x, y: MIDDLE_ROW });
      const mark = FightEffect.createEffect(EXIT_MARK_EFFECT);
      // Each points out of the field.
      mark.scaleX = x === 0 ? 1 : -1;
      mark.showNormalEffect(point.x, point.y, FightLayerManager.downEffectLayer);
    }
    FightRenderTimer.add(1, 0, this, this.step);
    this.placeField();
  }

  /** The bodies are reset by their registry. */
  reset(): void {
    FightRenderTimer.remove(this, this.step);
    this.map.reset();
    const { downEffectLayer, unitLayer, upEffectLayer } = FightLayerManager;
    for (const layer of [unitLayer, upEffectLayer, downEffectLayer]) FightEffect.clearLayer(layer);
    this.closeUp.close();
    this.quake.reset();
    this.shadedBy.clear();
    this.shade.visible = false;
    this.onTouchEnd();
  }

  /** The ground is dark while any skill asks for it; units and effects stay bright. */
  setShade(owner: object, isDark: boolean): void {
    if (isDark) this.shadedBy.add(owner);
    else this.shadedBy.delete(owner);
    this.shade.visible = this.shadedBy.size > 0;
  }

  /** At the edge of the screen beyond which the caster stands. */
  showCloseUp(caster: Livething, skillId: number): void {
    const isLeft = caster.x < CameraManager.getInstance().cameraFocus.x + stage.width / 2;
    const x = isLeft ? CLOSE_UP.margin : stage.width - CLOSE_UP.margin - LittleScene.WIDTH;
    this.add(this.closeUp, { x, y: this.fieldTop + CLOSE_UP.y }).show(caster, skillId);
  }

  protected override configUI(): void {
    const { downEffectLayer, unitLayer, upEffectLayer, flyTextLayer } = FightLayerManager;
    this.set({ percentWidth: 100, percentHeight: 100 });
    this.field = this.add(new Box(), { ownBatch: true, touchable: false, inLayout: false });
    this.layers = this.field.add(new Box());
    this.map = this.layers.add(new FieldMap());
    this.shade = this.layers.add(new Shape(), { visible: false });
    this.shade.rect(0, -MAP_HEIGHT, MAP_WIDTH, 3 * MAP_HEIGHT, { fill: 0x000000, alpha: 0.6 });
    for (const layer of [downEffectLayer, unitLayer, upEffectLayer, flyTextLayer]) this.layers.addChild(layer);
    this.closeUp = new LittleScene(this.layers);
    this.quake = new Quake();
    this.shadedBy = new Set();
  }

  protected override active(): void {
    this.listen(this, GameTouch.BEGIN, this.onTouchBegin);
    this.listen(stage, captured(GameTouch.MOVE), this.onTouchMove);
    for (const end of [GameTouch.END, GameTouch.RELEASE_OUTSIDE, GameTouch.CANCEL]) {
      this.listen(this, end, this.onTouchEnd);
    }
    // A finger that lay on the field through the opening must not keep the camera from the fight.
    this.listenBus(EventName.FIGHT_START, this.onTouchEnd);
    this.listenBus(EventName.CAMERA_FOCUS_CHANGE, this.placeField);
  }

  private get fieldTop(): number {
    return (stage.height - MAP_HEIGHT) >> 1;
  }

  private step(): void {
    const bodies = SceneItemManager.getInstance();
    MapManager.getInstance().step(battleStep());
    for (const body of bodies.stepElementList) if (bodies.hasElement(body)) body.step();
    FightLayerManager.unitLayer.sortChildren(byDepth);
    CameraController.getInstance().step();
    this.placeField();
    if (SceneManager.getInstance().rate === 0) return;
    const jolt = this.quake.nextOffset();
    // Sideways it must not bare the ends of the picture.
    const x = Math.min(Math.max(this.field.x + jolt.x, stage.width - MAP_WIDTH), 0);
    this.field.move(stage.width < MAP_WIDTH ? x : this.field.x, this.field.y + jolt.y);
  }

  private placeField(): void {
    this.field.move(-Math.round(CameraManager.getInstance().cameraFocus.x), this.fieldTop);
  }

  private onTouchBegin({ stageX }: GameTouch): void {
    TouchManager.getInstance().sceneTouching = true;
    this.dragX = stageX;
  }

  private onTouchMove({ stageX }: GameTouch): void {
    if (!TouchManager.getInstance().sceneTouching) return;
    this.isDragging ||= Math.abs(stageX - this.dragX) > TAP_SLOP;
    if (!this.isDragging) return;
    CameraController.getInstance().focusMove({ x: this.dragX - stageX, y: 0 });
    this.dragX = stageX;
  }

  private onTouchEnd(): void {
    TouchManager.getInstance().sceneTouching = false;
    this.isDragging = false;
  }
}
