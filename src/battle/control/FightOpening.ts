import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { type Listener, stage } from '#engine';
import type { M_BATTLE_ROUND_START } from '#protocol';
import { Effect } from '#ui/effect/Effect';
import { FightConst } from '../FightConst';
import { FightManager } from '../FightManager';
import { FightLoadingView } from '../field/FightLoadingView';
import { SceneItemManager } from '../field/SceneItemManager';
import { FightPlayerUtil } from '../players/FightPlayerUtil';
import { SceneManager } from '../SceneManager';
import { SkillUtil } from '../SkillUtil';
import { CounsellorSkillItem } from '../screens/opening/CounsellorSkillItem';

/** What comes before a fight: the loading view, the wait for the talk, both advisers' banners and the start effect. */
export class FightOpening {
  private readonly bus = GameDispatcher.getInstance();
  /** By side, true for the attacker; made once. */
  private readonly banners = new Map<boolean, CounsellorSkillItem>();
  private gFightLoadingView: FightLoadingView | undefined;
  private gStartEff: Effect | undefined;
  /** What leads on to the next step. */
  private waits: Listener[] = [];

  constructor(private readonly startFight: () => void) {}

  begin(message: M_BATTLE_ROUND_START): void {
    const view = this.gFightLoadingView ?? new FightLoadingView();
    this.gFightLoadingView = view;
    view.setData(message);
    LayerManager.loadingLayer.addChild(view);
    this.waits.push(
      this.bus.once(EventName.ENTER_FIGHT_SCENE_SUCCESS, () => view.removeFromParent(), this),
      this.bus.once(EventName.FIGHT_SCENE_TALK_END, this.onTalkEndHandler, this),
    );
  }

  /** No later step runs: the round was decided, by an adviser's skill perhaps. */
  stop(): void {
    for (const wait of this.waits.splice(0)) wait.cancel();
    this.gFightLoadingView?.removeFromParent();
    this.gStartEff?.reset();
    this.gStartEff = undefined;
  }

  reset(): void {
    this.stop();
    for (const banner of this.banners.values()) banner.removeFromParent();
  }

  private onTalkEndHandler(): void {
    this.showAdviser(true, () => this.showAdviser(false, () => this.showStartFightEffect()));
  }

  /** An adviser acts in the first round only; later its banner just stands in its place. */
  private showAdviser(isAttacker: boolean, next: () => void): void {
    const scene = SceneManager.getInstance();
    const skillId = isAttacker ? scene.attackerCounsellorSkill : scene.defenseCounsellorSkill;
    if (!skillId) {
      next();
      return;
    }
    const banner = this.banners.get(isAttacker) ?? new CounsellorSkillItem();
    this.banners.set(isAttacker, banner);
    banner.setData(skillId, isAttacker);
    LayerManager.mainUILayer.addChild(banner);
    if (FightManager.getInstance().round > 1) {
      banner.showEnd();
      next();
      return;
    }
    this.waits.push(
      banner.once(CounsellorSkillItem.SHOW, () => this.exCounsellorSkill(isAttacker, skillId), this),
      banner.once(CounsellorSkillItem.PLAY_END, next, this),
    );
    banner.play();
  }

  /** The general casts it, without cost or cooldown; as a sub-skill it sets off none of his passive skills. */
  private exCounsellorSkill(isAttacker: boolean, skillId: number): void {
    const bodies = SceneItemManager.getInstance();
    const general = isAttacker ? bodies.attackMaster : bodies.defensiveMaster;
    if (!general || !FightManager.configDataProxy.getSkillConfigVo(skillId)) return;
    const skill = SkillUtil.makeSkill(skillId, 1, true);
    general.vo.tempskillList.set(skillId, skill);
    FightPlayerUtil.getAttackPlayer(general, skill, undefined, undefined, true)?.play();
  }

  /** An effect that is not loaded ends inside `showEffect`: the fight waits for no picture. */
  private showStartFightEffect(): void {
    const effect = Effect.createEffect(FightConst.START_EFFECT);
    this.gStartEff = effect;
    this.waits.push(effect.once(Effect.EFFECT_PLAY_END, this.showStartFightEffectEnd, this));
    effect.showEffect(stage.width / 2, stage.height / 2, LayerManager.mainUILayer);
  }

  private showStartFightEffectEnd(): void {
    this.stop();
    this.startFight();
  }
}
