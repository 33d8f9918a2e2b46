/*
 * Takes one battle step off the fight's remaining time on each tick and shows the rest. The time
 * itself lives in `FightManager.fightTime`, which is read afresh on every step, so a value set
 * from outside takes effect at the next one.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { battleStep } from '../../control/battleTime';
import { FightManager } from '../../FightManager';
import { FightViewBase } from '../FightViewBase';

const WIDTH = 120;

/** Counts `fightTime` down in battle time, and ends the fight at 0. */
export class FightClock extends FightViewBase {
  /** How long a fight may last, in seconds. */
  static readonly COUNT_TIME = 120;

  private timeLabel: Label;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: 32, touchable: false });
    this.add(new Image('fightUI_json.time_bg_png'), { x: -10, y: -4 });
    this.add(new Image('bgSkin_json.bg_11_png', [65, 9, 1, 1]), { width: WIDTH, height: 32 });
    this.timeLabel = this.add(new Label(), { ...Label.OUTLINED, y: 6, width: WIDTH, size: 20, textAlign: 'center' });
  }

  protected override active(): void {
    this.setTime(FightClock.COUNT_TIME);
    this.startTicks(1, this.step);
  }

  private step(): void {
    const { isFighting, fightTime } = FightManager.getInstance();
    if (!isFighting) return;
    // The step is in milliseconds; the rest never falls below 0.
    const left = Math.max(fightTime - battleStep() / 1000, 0);
    this.setTime(left);
    if (left > 0) return;
    // Stops before the event goes out, so the time-out is sent once.
    this.stopTicks(this.step);
    GameDispatcher.getInstance().emit(EventName.FIGHT_TIME_OUT);
  }

  private setTime(seconds: number): void {
    FightManager.getInstance().fightTime = seconds;
    // Rounded up: 0.4 seconds left still reads as 1, and zero shows only at the end.
    this.timeLabel.text = TimeUtil.getTimeStrBySeconds2(Math.ceil(seconds));
  }
}
