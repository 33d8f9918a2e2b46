/*
 * Fills the city with fixed effects, walking figures, birds and a cloud, and clears them away when
 * a panel covers the city or the layer leaves. `playEffect` and `resetEffect` are the two
 * switches, and both the panel event and the layer's own life cycle go through them. While it
 * plays, a frame handler moves the walkers.
 */
import { EventName } from '#core/app/EventName';
import { FrameTimer } from '#core/lib/FrameTimer';
import { Image } from '#core/lib/Image';
import { Box, type Point } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { Effect } from '#ui/effect/Effect';
import { MAIN_CITY_SIZE } from '../MainCityConst';
import { BeryAnimate } from './BeryAnimate';
import { DriftingCloud } from './DriftingCloud';
import { MainCityEffectConst } from './MainCityEffectConst';
import { MoveEffectItem } from './MoveEffectItem';
import { FIXED_EFFECTS, GATEHOUSE, WALKS } from './placements';

/** The life of the main city: water, lamps, people, birds and a cloud. It all rests while nobody can see it. */
export class MainCityEffectLayer extends BaseContainer {
  private ground: Box;
  private air: Box;
  private cloud: DriftingCloud;
  private fixedEffects: Effect[];
  private walkers: MoveEffectItem[];

  playEffect(): void {
    // Makes a second call harmless: without it the effects and walkers would be doubled.
    this.resetEffect();
    this.fixedEffects = FIXED_EFFECTS.map(([effectId, x, y, scale = 1]) => {
      const effect = Effect.createEffect(effectId).set({ scale, randomStartFrame: true });
      effect.showEffect(x, y, this.ground);
      return effect;
    });
    this.walkers = WALKS.map((walk) => MoveEffectItem.getItem().setData(this.ground, walk));
    FrameTimer.add(1, 0, this, this.onTimeFrameHandler);
    BeryAnimate.getInstance().startBeryFly(this.air, this.width, this.height);
    this.addChild(this.cloud);
  }

  resetEffect(): void {
    // `splice(0)` empties the list as it hands out the content, so a repeated reset cannot release
    // a walker to the pool twice.
    for (const effect of this.fixedEffects.splice(0)) effect.reset();
    for (const walker of this.walkers.splice(0)) walker.dispose();
    FrameTimer.remove(this, this.onTimeFrameHandler);
    BeryAnimate.getInstance().stopFly();
    this.cloud.removeFromParent();
  }

  protected override configUI(): void {
    this.set({ ...MAIN_CITY_SIZE, touchable: false });
    // The order of adding is the depth: walkers on the ground pass behind the gatehouse, birds in
    // the air fly in front of it.
    this.ground = this.add(new Box(), MAIN_CITY_SIZE);
    this.add(new Image(GATEHOUSE.source), { x: GATEHOUSE.x, y: GATEHOUSE.y });
    this.air = this.add(new Box(), MAIN_CITY_SIZE);
    this.cloud = new DriftingCloud();
    // Both lists must exist before the first `resetEffect`, which reads them even when nothing has
    // played.
    this.fixedEffects = [];
    this.walkers = [];
  }

  protected override active(): void {
    this.listenBus(EventName.CHANGE_PANEL_STATE, ({ data }) => (data ? this.playEffect() : this.resetEffect()));
    // With no panel open `every` is true, so the effects start at once.
    if (PopPanelManager.getInstance().openPanels.every((panel) => panel.gIsSubPanel)) this.playEffect();
  }

  protected override deActive(): void {
    this.resetEffect();
  }

  private onTimeFrameHandler(): void {
    for (const walker of this.walkers) {
      walker.step();
      const { effect, forwardId } = walker;
      // `forwardId` stays the same on the way back, so the rider is hidden in both directions. On
      // the way there it is out of sight from step 130 to step 220 of 460.
      if (effect && forwardId === MainCityEffectConst.HORSE_2) effect.visible = !isInGatehouse(effect);
    }
  }
}

function isInGatehouse({ x, y }: Point): boolean {
  const { left, right, top, bottom } = GATEHOUSE.inside;
  return x >= left && x <= right && y >= top && y <= bottom;
}
