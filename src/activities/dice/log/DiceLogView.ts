/*
 * Slides a box of winnings up and down behind a fixed mask, driven by the button below it.
 * `gIsShow` holds the state, and `hideOrShowLog` is where position, arrow and polling are changed
 * together. Log requests repeat only while the box is open; the replies arrive as `UPDATE_LOG` and
 * replace the list's data.
 */
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { Box, Rect, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { DiceManager } from '../DiceManager';
import { word } from '../diceTexts';
import { DiceLogItem } from './DiceLogItem';

const MAX_H = 188;
const SLIDE_MS = 300;
const WIDE_SPACE = '\u3000';
/** The arrow points down while the box is open. */
const ARROW = { open: { scaleY: -1, y: 46 }, closed: { scaleY: 1, y: 22 } };

/** A small box with what all players have won, which slides open above its switch. */
export class DiceLogView extends BaseContainer {
  private gIsShow: boolean;
  private logGroup: Box;
  private list: ZorScroller<DiceLogItem>;
  private arrow: Image;

  hideOrShowLog(isShown: boolean, animate = false): void {
    // Repeating the current state does nothing, so the timer is not started a second time.
    if (isShown === this.gIsShow) return;
    this.gIsShow = isShown;
    stopTweens(this.logGroup);
    const y = isShown ? -MAX_H : 0;
    if (animate) {
      // The time shrinks with the distance left, which keeps the speed even when a slide is
      // reversed. Closing from y -94 covers 94 of 188, so it takes 150 ms instead of 300.
      const ms = (Math.abs(y - this.logGroup.y) / MAX_H) * SLIDE_MS;
      this.startTween(this.logGroup).to({ y }, ms);
    } else this.logGroup.y = y;
    this.arrow.set(isShown ? ARROW.open : ARROW.closed);
    if (isShown) {
      this.startTimer(Timer.SECOND, this.poll);
      this.poll();
    } else this.stopTimer(this.poll);
  }

  updateDataProvider(first = false): void {
    const { logList } = DiceManager.getInstance();
    if (first) this.list.dataProvider = logList;
    else this.list.replaceAllDataProvider(logList);
  }

  protected override configUI(): void {
    // Matches the open position and arrow built below. Were it false, the `hideOrShowLog(false)`
    // in `active` would return at once and leave the box standing open.
    this.gIsShow = true;
    // The window spans y -188 to 0. With the group at y 0 its content begins just below that
    // window, so a closed box is hidden without being removed.
    const strip = this.add(new Box(), { inLayout: false, mask: new Rect(0, -MAX_H, 270, MAX_H) });
    this.logGroup = strip.add(new Box(), { y: -MAX_H });
    this.logGroup.add(stretched('panel'), { width: 264, height: MAX_H });
    this.list = this.logGroup.add(new ZorScroller(DiceLogItem, 264, 160), { y: 14, scrollPolicyH: 'off' });
    this.list.setOrientation('rows', 1);
    const button = this.add(new SimpleButton('btnSkin_json.btn_13_png', word('log') + WIDE_SPACE));
    button.set({ width: 265, height: 67 });
    this.arrow = button.addChildInBtn(new Image('btnSkin_json.btn_9_png'), { x: 175, ...ARROW.open });
    this.onTap(button, () => this.hideOrShowLog(!this.gIsShow, true));
  }

  protected override active(): void {
    this.listen(DiceManager.getInstance(), DiceManager.UPDATE_LOG, () => this.updateDataProvider());
    this.updateDataProvider(true);
    this.hideOrShowLog(false);
  }

  protected override deActive(): void {
    this.list.stopAnimation();
    this.list.scrollV = 0;
  }

  private poll(): void {
    DiceManager.getInstance().emit(DiceManager.REQ_LOG);
  }
}
