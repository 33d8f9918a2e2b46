/*
 * Carries out one strike in two passes: hit points change first, then the pictures follow. `play`
 * stores the strike and its caster's body, lets `updateState` settle damage, healing and deaths,
 * and hands over to `execute`, which shows effects and numbers and then resets the player. Between
 * the passes each applied hit point change is noted on its unit as a delayed hurt, and showing the
 * hurt takes the note off again. The count of running soldier effects is shared by all players
 * through `SceneItemManager`.
 */
import type { Point } from '#engine';
import { FightEffect } from '../../effects/FightEffect';
import { FightLayerManager } from '../../field/FightLayerManager';
import type { Livething } from '../../field/Livething';
import { LivethingVo } from '../../field/LivethingVo';
import { SceneItemManager } from '../../field/SceneItemManager';
import { pictureRandom } from '../../pictureRandom';
import { FightPlayerUtil } from '../../players/FightPlayerUtil';
import { SceneManager } from '../../SceneManager';
import { FlyTextUtil } from '../../shared/FlyTextUtil';
import { TimeOutExecutor } from '../TimeOutExecutor';
import type { FightHurtVo } from './FightHurtVo';
import type { FightSkillVo } from './FightSkillVo';
import { splitHurt } from './splitHurt';

/** A soldier gets no hurt effect while more than these play. */
const MOST_SOLDIER_EFFECTS = 10;
const EFFECT_Y = { general: -70, soldier: -35 };
const NUMBER_Y = -150;

const bodyOf = (id: number) => SceneItemManager.getInstance().getLivethingById(id);

/** Applies the hurts of one strike to the units, and shows them at once: an effect on each, numbers over generals. */
export class BaseHitPlayer extends TimeOutExecutor {
  static readonly HURT_EFFECT_ID = 19002;

  /** 0 for none. */
  protected readonly gTargetHurtEffectId: number = BaseHitPlayer.HURT_EFFECT_ID;
  protected readonly gSoilderHurtEffectScale: number = 0.6;
  protected gVo: FightSkillVo | undefined;
  protected gLivething: Livething | undefined;

  /** Where numbers fly: over the middle of the figure. */
  static getNumberPoint({ x, y, buffEffectX }: Livething): Point {
    return { x: x + buffEffectX, y: y + NUMBER_Y };
  }

  /**
   * The caster's body must be set before `updateState`, which reads the caster from it. `execute`
   * ends in a reset, so the fields are empty once this returns.
   */
  play(vo: FightSkillVo): void {
    this.gVo = vo;
    this.gLivething = bodyOf(vo.attackerId);
    this.updateState(vo);
    this.execute();
  }

  updateHurt(hurtList: readonly FightHurtVo[]): void {
    for (const hurt of hurtList) this.updateOnceHurt(hurt);
  }

  /** With `delays`, the ms between several strikes, the amount flies in as many pieces. */
  updateOnceHurt(hurt: FightHurtVo, delays: readonly number[] = [0]): void {
    const { targetId, hurtType, hurtValue } = hurt;
    // Comes before the checks for a body and a general, since soldiers carry delayed hurts too
    // although no number flies for them.
    if (hurt.isHpType) SceneManager.getInstance().getLivethingVo(targetId)?.removeDelayHurtHP(hurt);
    const body = bodyOf(targetId);
    if (!body?.vo.isMaster) return;
    const { isAttacker } = body.vo;
    const point = BaseHitPlayer.getNumberPoint(body);
    // Too small to give every piece at least 1 with some to spare: 3 over four strikes flies once,
    // without delay. A miss with its 0 also ends here.
    if (Math.abs(hurtValue) <= delays.length) {
      this.flyText(point, hurtType, hurtValue, isAttacker);
      return;
    }
    let delay = 0;
    // The gaps add up, so four of 100 ms start the pieces at 100, 200, 300 and 400. The split
    // works on the bare amount, and the sign is put back on each piece.
    for (const [index, piece] of splitHurt(Math.abs(hurtValue), delays.length).entries()) {
      delay += delays[index];
      this.flyText(point, hurtType, Math.sign(hurtValue) * piece, isAttacker, delay);
    }
  }

  override reset(): void {
    super.reset();
    this.gVo = undefined;
    this.gLivething = undefined;
    FightPlayerUtil.release(this);
  }

  /**
   * An override may choose another moment for the pictures, but it has to end in `reset`, which
   * gives the player back.
   */
  protected execute(): void {
    this.playHurtEffect();
    this.reset();
  }

  protected playHurtEffect(): void {
    const hurtList = this.gVo?.hurtList ?? [];
    for (const { targetId, isHpType } of hurtList) {
      const body = isHpType && this.gTargetHurtEffectId ? bodyOf(targetId) : undefined;
      if (body) this.showHurtEffect(body);
    }
    this.updateHurt(hurtList);
  }

  protected flyText(point: Point, hurtType: number, value: number, isAttacker: boolean, delay = 0): void {
    FlyTextUtil.fly(FightLayerManager.flyTextLayer, point, hurtType, value, isAttacker, delay);
  }

  private updateState({ hurtList, skillId }: FightSkillVo): void {
    const caster = this.gLivething?.vo;
    for (const hurt of hurtList) {
      const unit = SceneManager.getInstance().getLivethingVo(hurt.targetId);
      // Skips later hurts of a unit that an earlier one in the same list has killed, so that a
      // death is handled once.
      if (!unit || unit.isDead) continue;
      if (hurt.hurtValue <= 0) unit.emit(LivethingVo.BEATTACK);
      if (!hurt.isHpType) continue;
      unit.addDelayHurtHP(hurt);
      // `takeDamage` wants a positive amount and lets the shield pay first, unlike setting `hp`
      // directly.
      if (hurt.isDeductHPType) unit.takeDamage(-hurt.hurtValue);
      else unit.hp += hurt.hurtValue;
      if (unit.isDead && caster) FightPlayerUtil.executeAttackDead(skillId, caster, unit);
    }
  }

  private showHurtEffect({ vo, upEffectLayer }: Livething): void {
    // Checked before counting up, so with ten running an eleventh still starts. Generals are
    // neither limited nor counted.
    if (!vo.isMaster && SceneItemManager.hurtEffCount > MOST_SOLDIER_EFFECTS) return;
    const scale = vo.isMaster ? 1 : this.gSoilderHurtEffectScale;
    const effect = FightEffect.createEffect(this.gTargetHurtEffectId);
    effect.set({ scaleX: pictureRandom() < 0.5 ? -scale : scale, scaleY: scale });
    if (!vo.isMaster) {
      SceneItemManager.hurtEffCount++;
      effect.once(FightEffect.EFFECT_PLAY_END, () => {
        SceneItemManager.hurtEffCount = Math.max(SceneItemManager.hurtEffCount - 1, 0);
      });
    }
    effect.showNormalEffect(0, vo.isMaster ? EFFECT_Y.general : EFFECT_Y.soldier, upEffectLayer);
  }
}
