/*
 * Shows one emergency as a card with a countdown that ticks each second, and opens its stages on a
 * tap. SuddenPanel reuses cards, so setData may hand a card a different emergency at any time and
 * must leave nothing of the former one.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Timer } from '#core/lib/Timer';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SuddenManager, type SuddenVo } from './SuddenManager';
import { word } from './suddenTexts';

const TAP_SOUND = '2003';

/** The card of one emergency, with the time that it has left. */
export class SuddenItem extends BaseContainer {
  private picture: Image;
  private countdown: Label;
  private emergency: SuddenVo | undefined;

  setData(emergency: SuddenVo): void {
    const row = SuddenManager.getInstance().getSuddenBaseVoByType(emergency.type);
    this.emergency = emergency;
    this.picture.source = row ? `suddenSkin_json.type_${row.evetnType}_png` : '';
    // Cleared because drawTime writes nothing for an emergency whose time is up, and the former
    // one's countdown would remain.
    this.countdown.text = '';
    // A card already on the stage gets no new call of active from entering it, and its timer may
    // have stopped at zero, so the countdown is started here.
    if (this.onStage) this.active();
  }

  protected override configUI(): void {
    this.set({ width: 301, height: 153 });
    this.picture = this.add(new Image());
    const look = { size: 22, textColor: ColorUtil.RED_NUM, textAlign: 'center' } as const;
    this.countdown = this.add(new Label(), { y: 108, width: 290, ...look });
    this.onTap(this, this.openStages);
  }

  protected override active(): void {
    this.startTimer(Timer.SECOND, this.drawTime);
    // Draws at once instead of leaving the card blank until the first tick.
    this.drawTime();
  }

  /** The last second stays until the server ends the emergency. */
  private drawTime(): void {
    // Both are moments in seconds: an end of 1000 at clock 997 leaves 3. Without an emergency the
    // result is not positive and the timer stops.
    const left = (this.emergency?.time ?? 0) - GameManager.getInstance().clientTime;
    if (left <= 0) {
      this.stopTimer(this.drawTime);
      return;
    }
    const caption = HtmlUtil.white(`${word('timeLeft')}：`);
    this.countdown.htmlText = caption + TimeUtil.getActEndTimeBySeconds(left);
  }

  private openStages(): void {
    if (!this.emergency) return;
    GameDispatcher.getInstance().emit(EventName.OPEN_SUDDEN_DUP_PANEL, { type: this.emergency.type });
    SoundUtil.playEffectSound(TAP_SOUND);
  }
}
