/*
 * Turns the buffs and the shield value of one body into effects on the field. Looping buff effects
 * lie in the shared layers, so they are kept by buff id and have to be moved after the body; the
 * shield effect lies in the body's own effect layer and is carried along. One-shot effects are
 * started and then left to themselves.
 */
import { FightEffect } from '../../effects/FightEffect';
import { FightTween } from '../../effects/FightTween';
import type { BuffVo } from '../../simulation/buffs/BuffVo';
import { FightLayerManager } from '../FightLayerManager';
import type { Livething } from '../Livething';

export const SHIELD_EFFECT = 40075;
const SHIELD_FADE_MS = 300;
const SOLDIER_SCALE = 0.6;
/** A figure that is drawn larger has its head this much higher. */
const GIANT_HEAD_LIFT = 35;

/** The effects that show the buffs and the shield of one body. */
export class BodyEffects {
  /** By buff id: those that loop, and so go with the body until the buff ends. */
  private readonly loops = new Map<number, FightEffect[]>();
  private shield: FightEffect | undefined;

  constructor(private readonly body: Livething) {}

  showBuff(buff: BuffVo): void {
    const { unitLayer, downEffectLayer } = FightLayerManager;
    const headY = this.body.headBuffEffectY - (this.body.scale === 1 ? 0 : GIANT_HEAD_LIFT);
    // A buff shown again would otherwise overwrite its entry in `loops`, and the old effects would
    // go on with nobody left to end them.
    this.hideBuff(buff.id);
    const looping = [
      ...buff.upEffect.map((id) => this.show(id, 0, unitLayer)),
      ...buff.downEffect.map((id) => this.show(id, 0, downEffectLayer)),
      ...buff.headEffect.map((id) => this.show(id, headY, unitLayer)),
    ].filter((effect) => effect.vo?.isLoop);
    if (looping.length > 0) this.loops.set(buff.id, looping);
  }

  hideBuff(buffId: number): void {
    for (const effect of this.loops.get(buffId) ?? []) effect.reset();
    this.loops.delete(buffId);
  }

  /** Keeps them just in front of the body. */
  follow(): void {
    if (this.loops.size === 0) return;
    for (const effects of this.loops.values()) for (const effect of effects) effect.move(this.body.x, this.body.y + 1);
  }

  /**
   * Compares the shield points with the effect held, so only a change between none and some does
   * anything: from 500 to 200 the effect stays, from 200 to 0 it fades.
   */
  updateShield(): void {
    const { shield, body } = this;
    if (body.vo.shield > 0 && !shield) {
      this.shield = FightEffect.createEffect(SHIELD_EFFECT);
      this.shield.scale = this.scale;
      this.shield.showNormalEffect(0, 0, body.upEffectLayer);
      FightTween.get(this.shield).set({ alpha: 0 }).to({ alpha: 1 }, SHIELD_FADE_MS);
    } else if (body.vo.shield <= 0 && shield) {
      // Let go before the fade, so that a shield gained within those 300 ms gets an effect of its
      // own.
      this.shield = undefined;
      FightTween.removeTweens(shield);
      FightTween.get(shield).to({ alpha: 0 }, SHIELD_FADE_MS).call(shield.reset, shield);
    }
  }

  reset(): void {
    // Deleting the current key while walking a `Map` skips none of the others.
    for (const buffId of this.loops.keys()) this.hideBuff(buffId);
    if (this.shield) FightTween.removeTweens(this.shield);
    this.shield?.reset();
    this.shield = undefined;
  }

  private get scale(): number {
    return this.body.vo.isMaster ? 1 : SOLDIER_SCALE;
  }

  private show(effectId: number, offsetY: number, layer = FightLayerManager.unitLayer): FightEffect {
    const effect = FightEffect.createEffect(effectId);
    effect.scale = this.scale;
    effect.setMovieClipPos(this.body.buffEffectX, offsetY);
    effect.showNormalEffect(this.body.x, this.body.y + 1, layer);
    return effect;
  }
}
