/*
 * Draws a general's name, state, place, health and recovery time, and offers a pulsing button that
 * heals him. While on stage the card follows the updates of its general: setData and active both
 * lead to follow, which subscribes and draws. Each draw restarts the timer for the recovery time,
 * which stops itself once no time is left.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import type { Box, Listener, Tween } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { MeleeGeneralState } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { MeleeConst } from '../MeleeConst';
import { MeleeGeneralVo } from '../MeleeGeneralVo';
import { MeleeManager } from '../MeleeManager';
import { armyWord } from './armyTexts';
import { relive } from './relive';

const WIDTH = 209;
/**
 * The bar ends at x 144, just left of the percentage at 150.
 */
const BAR = { x: 14, y: 200, width: 130, height: 16 };
/**
 * Half a pulse; fading up and down again takes 1400 ms.
 */
const PULSE_MS = 700;

/** A general in the melee: where he stands, how he is, and the button that heals him. */
export class MeleeGeneralCard extends BaseContainer {
  private vo: MeleeGeneralVo | undefined;
  /**
   * The subscription to the current general, kept so that it can be cancelled when another takes
   * his place.
   */
  private updates: Listener | undefined;
  private pulse: Tween | undefined;
  private head: MasterHeadGrid;
  private lines: Record<'name' | 'state' | 'place' | 'recovery', Label>;
  private bar: UIProgressBar;
  private percent: Label;
  private reliveButton: SimpleButton;

  setData(general: MeleeGeneralVo | undefined): void {
    this.vo = general;
    this.visible = general !== undefined;
    // Off stage the general is merely stored; active starts following him when the card appears.
    if (this.onStage) this.follow();
  }

  protected override configUI(): void {
    const line = (y: number, size: number) =>
      this.add(new Label(), { x: 4, y, width: WIDTH - 8, size, textAlign: 'center', textColor: 0xdcdcdc });
    this.lines = { name: line(8, 20), state: line(150, 18), place: line(174, 18), recovery: line(222, 18) };
    this.head = this.add(new MasterHeadGrid(), { x: 49, y: 34 });
    const { width, height, ...corner } = BAR;
    const track = stretched('barTrack').set({ width, height });
    // Set in by 2 on the track, so a track 16 high leaves 12 for the fill.
    const fill = new Image('progress_json.bar_2_png', [10, 8, 10, 8]).set({ x: 2, y: 2, height: height - 4 });
    this.bar = this.add(new UIProgressBar(fill, track), corner);
    this.percent = this.add(new Label(), { x: 150, y: 198, size: 18, textColor: 0xdcdcdc });
    this.reliveButton = this.add(new SimpleButton('meleeGeneralSkin_json.meleeGeneral_4_png'), {
      x: 104,
      y: 90,
      anchorOffsetX: 42,
      anchorOffsetY: 42,
    });
    this.onTap(this.reliveButton, (touch) => {
      // The card sits in a cell that has its own tap handler. Without this, a tap on the heal
      // button could also toggle the choice of the general.
      touch.stopPropagation();
      if (this.vo) relive(this.vo);
    });
  }

  protected override active(): void {
    this.follow();
  }

  private follow(): void {
    // The old subscription and timer end before the check for an empty card. Otherwise a former
    // general could still redraw it, or its timer keep ticking.
    this.updates?.cancel();
    this.stopTimer(this.writeRecovery);
    if (!this.vo) return;
    // Every update of the general redraws the whole card.
    this.updates = this.listen(this.vo, MeleeGeneralVo.UPDATE, this.draw);
    this.draw();
  }

  private draw(): void {
    const { vo } = this;
    if (!vo) return;
    this.head.show(vo.generalId, HeadMode.OWN_KIND, false);
    this.lines.name.htmlText = MasterManager.getInstance().getMasterVoById(vo.generalId)?.colorName ?? '';
    this.lines.state.htmlText = armyWord('state', MeleeConst.getStateName(vo.state));
    const city = MeleeManager.getInstance().getCityVo(vo.sourceCity);
    // A city that is not found leaves the place empty.
    const place = city ? city.cityName + MeleeConst.getColorCountryName(city.country) : '';
    this.lines.place.htmlText = armyWord('place', place);
    // Rounded up, so a general with 1 of 1000 health shows 1% and not 0%. More than full health is
    // capped at 100, and a maximum of 0 gives 0 instead of a division by zero.
    const percent = vo.maxHp > 0 ? Math.min(Math.ceil((vo.nowHp * 100) / vo.maxHp), 100) : 0;
    this.bar.setValue(vo.nowHp, vo.maxHp);
    this.percent.text = `${percent}%`;
    // Offered only to a general who lacks health and is not fighting.
    this.showRelive(vo.nowHp < vo.maxHp && vo.state !== MeleeGeneralState.FIGHT);
    // Started before the first writing, because writeRecovery stops the timer at once when there
    // is nothing to count down.
    this.startTimer(Timer.SECOND, this.writeRecovery);
    this.writeRecovery();
  }

  private showRelive(isShown: boolean): void {
    this.reliveButton.visible = isShown;
    // draw runs on every update, so the former endless tween is cancelled first; otherwise one
    // more would be added each time. This also ends the pulse of a button that is being hidden.
    this.pulse?.cancel();
    if (!isShown) return;
    this.pulse = this.startTween<Box>(this.reliveButton, { loop: true })
      .set({ alpha: 0.5 })
      .to({ alpha: 1.5 }, PULSE_MS)
      .to({ alpha: 0.5 }, PULSE_MS);
  }

  private writeRecovery(): void {
    // Both times are in seconds: a reliveTime 60 ahead of the client's time writes one minute.
    // Without a general the result is negative, which clears the text and stops the timer.
    const left = (this.vo?.reliveTime ?? 0) - GameManager.getInstance().clientTime;
    this.lines.recovery.text = left > 0 ? armyWord('recovers', TimeUtil.getTimeStrBySeconds(left)) : '';
    if (left <= 0) this.stopTimer(this.writeRecovery);
  }
}
