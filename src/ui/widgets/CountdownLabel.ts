import { Timer } from '#core/lib/Timer';
import { Box, eventType } from '#engine';
import { ColorUtil } from '../util/ColorUtil';
import { TimeUtil } from '../util/TimeUtil';
import { Label } from './Label';

/** What a countdown says, in marked-up text. */
export interface CountdownTexts {
  left(time: string): string;
  over(): string;
}

/** The time that an activity has left. It runs while it is on the stage, and once over it stays so until shown anew. */
export class CountdownLabel extends Label {
  /** The time has run out, or had before the label was shown. */
  static readonly OVER = eventType('OVER');

  constructor(
    private readonly secondsLeft: () => number,
    private readonly texts: CountdownTexts,
  ) {
    super();
    this.size = 24;
    this.textColor = ColorUtil.RED_NUM;
    this.addEventListener(Box.ADDED_TO_STAGE, this.start, this);
    this.addEventListener(Box.REMOVED_FROM_STAGE, this.stop, this);
  }

  /** Counts again from now on: for a label on the stage whose end may have moved. */
  start(): void {
    Timer.add(1, 0, this, this.draw);
    this.draw();
  }

  private stop(): void {
    Timer.remove(this, this.draw);
  }

  private draw(): void {
    const seconds = this.secondsLeft();
    if (seconds > 0) {
      this.htmlText = this.texts.left(TimeUtil.seconds2ChineseTime2(seconds));
      return;
    }
    this.stop();
    this.htmlText = this.texts.over();
    this.emit(CountdownLabel.OVER);
  }
}
