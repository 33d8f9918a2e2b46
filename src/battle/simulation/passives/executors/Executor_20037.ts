/*
 * Spreads a default attack to the units on the tiles around its target. The neighbours are picked
 * from the map first, then the effect is shown, and then damage is worked out for each from the
 * snapshot of the cast. Without a target, skill or snapshot nothing happens.
 */
import { FightEffect } from '../../../effects/FightEffect';
import { FightLayerManager } from '../../../field/FightLayerManager';
import type { LivethingVo } from '../../../field/LivethingVo';
import { MapManager } from '../../../field/MapManager';
import { SceneItemManager } from '../../../field/SceneItemManager';
import { DirState } from '../../../shared/DirState';
import { SimulateServerCalculatorUtil as Rules } from '../../SimulateServerCalculatorUtil';
import { BasePassiveSkillExecutor } from '../BasePassiveSkillExecutor';
import { PassiveSkillActionType as Moment } from '../PassiveSkillActionType';

const MAX_COUNT = 3;
const SPLASH_EFFECT = 40042;
/** How far behind the owner the effect begins, in pixels. */
const EFFECT_BACK = 150;
const OFFSETS = [-1, 0, 1];

/** A default attack also strikes up to three of the target's neighbours, who can neither evade nor answer. */
export class Executor_20037 extends BasePassiveSkillExecutor {
  static readonly ActionType = [Moment.USE_DEFAULT_SKILL_AND_HIT];

  protected execute(): void {
    const { skill: used, snapshot } = this.context;
    if (!this.target || !used || !snapshot) return;
    const neighbours = neighboursOf(this.target);
    this.showEffect();
    for (const unit of neighbours) {
      // A neighbour whose body is no longer in the scene is passed over.
      if (!SceneItemManager.getInstance().getLivethingById(unit.id)) continue;
      // Each neighbour's own values enter the calculation, and no critical factor is applied.
      this.caleMakeHurt(Rules.calcDamage(used.id, snapshot, unit), unit);
    }
  }

  private showEffect(): void {
    const body = SceneItemManager.getInstance().getLivethingById(this.owner.id);
    if (!body) return;
    const facing = body.dir === DirState.RIGHT ? 1 : -1;
    const effect = FightEffect.createEffect(SPLASH_EFFECT);
    effect.scaleX = facing;
    // The offset follows the facing: with the body at x 500 the effect begins at 350 when it looks
    // right and at 650 when it looks left.
    effect.showNormalEffect(body.pixelPos.x - EFFECT_BACK * facing, body.pixelPos.y, FightLayerManager.downEffectLayer);
  }
}

/** The first of the target's living allies around it, column by column. */
function neighboursOf(target: LivethingVo): LivethingVo[] {
  const tile = SceneItemManager.getInstance().getLivethingById(target.id)?.tilePos;
  if (!tile) return [];
  const map = MapManager.getInstance();
  // `dx` is the outer loop, which gives the column order that decides who is cut off after three.
  // Tiles that are missing or hold nobody add nothing; the middle tile yields the target itself,
  // which the filter removes.
  return OFFSETS.flatMap((dx) => OFFSETS.flatMap((dy) => map.getMapTileVo(tile.x + dx, tile.y + dy)?.locker ?? []))
    .filter((unit) => unit !== target && unit.isAttacker === target.isAttacker && !unit.isDead)
    .slice(0, MAX_COUNT);
}
