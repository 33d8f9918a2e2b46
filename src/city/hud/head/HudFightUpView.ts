/*
 * Plays a banner that rolls the power to its new value, tells the change and fades away. The role
 * must already hold the new power when setData is called, since the old one is reckoned back from
 * it. One instance serves many changes, each call restarting the show.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box, Stage, stage, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { FightNumber } from './FightNumber';

const SCALE = 1.8;
/**
 * Hold and fade make 2100 ms, as do the 1500, 300 and 300 ms of the change text in FightNumber, so
 * both end together.
 */
const HOLD_MS = 1800;
const FADE_MS = 300;

/** The banner low on the screen in which the fighting power rolls from its old to its new value. */
export class HudFightUpView extends BaseContainer {
  private content: Box;
  private background: Image;
  private fight: FightNumber;

  /** Plays the banner, which then takes itself off its parent. */
  setData(change: number): void {
    const { playerFight } = RoleManager.getInstance().roleInfo;
    // With a power of 1500 and a change of 300 the digits jump to 1200 and then roll to 1500; a
    // negative change starts them higher.
    this.fight.number.setValue(playerFight - change, 1, false);
    this.fight.number.setValue(playerFight);
    // The digits sit in a scaled box and the background does not, so their right end is multiplied
    // by the scale.
    this.background.width = SCALE * (this.fight.x + this.fight.numberRight + 30);
    if (change > 0) this.fight.flash();
    this.fight.showChange(change, true);
    // Otherwise an earlier fade would run on and remove the banner in mid-show.
    stopTweens(this.content);
    this.content.alpha = 1;
    this.startTween(this.content)
      .wait(HOLD_MS)
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.removeFromParent());
    // Comes after the width is set, because centring depends on it.
    this.place();
  }

  protected override configUI(): void {
    this.touchable = false;
    this.content = this.add(new Box());
    const background = new Image('mainUISkin_json.fightBg_png', [130, 21, 1, 1]);
    this.background = this.content.add(background, { width: 200, height: 65 });
    this.fight = this.content.add(new Box(), { scale: SCALE }).add(new FightNumber(22), { x: 30, y: 2 });
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.place);
  }

  private place(): void {
    this.move((stage.width - this.background.width) / 2, stage.height - 170);
  }
}
