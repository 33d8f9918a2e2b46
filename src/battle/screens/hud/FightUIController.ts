/*
 * Ties the HUD to the course of a fight through bus events. FIGHT_START puts it up, PASS_FIGHT
 * from it begins a skip, and FIGHT_END takes it down. A skip saves the player's rate and auto
 * fight in beforeSkip and overrides them, and endSkip writes them back. That beforeSkip is set is
 * what marks a skip as running.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { FightManager } from '../../FightManager';
import { RATE } from '../../RATE';
import { SceneManager } from '../../SceneManager';
import { FightTalk } from '../opening/FightTalk';
import { FightSkipCover } from './FightSkipCover';
import { FightUI } from './FightUI';

/** Puts up the talk and the HUD of every fight, and races a skipped fight to its end behind a cover. */
export class FightUIController extends Controller {
  private hud: FightUI | undefined;
  /** What the player had chosen; only during a skip. */
  private beforeSkip: { rate: number; isAutoFight: boolean } | undefined;

  static getInstance(): FightUIController {
    return singleton(FightUIController);
  }

  protected override listNotification(): void {
    this.on(EventName.START_FIGHT_TALK, () => LayerManager.popLayer.addChild(singleton(FightTalk)));
    this.on(EventName.FIGHT_START, this.showHud);
    this.on(EventName.SHOW_FIGHT_RESULT, this.endSkip);
    this.on(EventName.COMPLETE_FIGHT, this.endSkip);
    this.on(EventName.FIGHT_END, () => {
      this.hud?.removeFromParent();
      this.endSkip();
    });
  }

  private showHud(): void {
    this.hud = FightUI.getInstance();
    this.hud.addEventListener(FightUI.PASS_FIGHT, this.startSkip, this);
    LayerManager.mainUILayer.addChild(this.hud);
  }

  private startSkip(): void {
    const [fight, scene] = [FightManager.getInstance(), SceneManager.getInstance()];
    this.beforeSkip = { rate: scene.originalRate, isAutoFight: fight.isAutoFight };
    // Set before the changes below, so that the HUD ignores them and keeps showing the player's
    // choices.
    fight.isPassFight = true;
    if (!fight.isAutoFight) fight.isAutoFight = true;
    scene.rate = RATE.X10;
    LayerManager.topPopLayer.addChild(singleton(FightSkipCover));
  }

  private endSkip(): void {
    // Several events lead here: the first one restores, and later ones, or a fight without a skip,
    // find nothing to do.
    if (!this.beforeSkip) return;
    const { rate, isAutoFight } = this.beforeSkip;
    const fight = FightManager.getInstance();
    this.beforeSkip = undefined;
    singleton(FightSkipCover).removeFromParent();
    // Cleared before the rate and auto fight are restored, or the HUD would ignore those changes
    // too.
    fight.isPassFight = false;
    SceneManager.getInstance().rate = rate;
    fight.isAutoFight = isAutoFight;
  }
}
