/*
 * Shows a general's tasks in a scrolling row and moves it by whole tasks. `fill` replaces the
 * tasks and scrolls to the chosen one, while the arrows work out the next place from where the
 * list stands. Both end in `scrollTo`, and both stop a running scroll first, so that two movements
 * never pull at `scrollH` together.
 */
import { stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { word } from './competitionTexts';
import type { DupCompetitionConfigListVo } from './DupCompetitionConfigListVo';
import { DupCompetitionPartItem } from './DupCompetitionPartItem';

const STEP = 102;
const IN_VIEW = 4;
const FILL_WAIT_MS = 100;
const SCROLL_MS = 200;
const ARROW = 'dupSkin_json.arrow_1_png';

/** A general's tasks in a row, between two arrows that move it by one. */
export class CompetitionTaskStrip extends BaseContainer {
  list: ZorScroller<DupCompetitionPartItem>;
  leftArrow: SimpleButton;
  rightArrow: SimpleButton;
  /** The furthest task that can stand at the left end, from 0. */
  private lastPlace: number;

  /** @param count How many tasks the server knows of. */
  fill(tasks: readonly DupCompetitionConfigListVo[], selectedIndex: number, count: number): void {
    // Six tasks give 2, as four fit in view; four or fewer give 0.
    this.lastPlace = Math.max(count - IN_VIEW, 0);
    this.stop();
    this.list.replaceAllDataProvider(tasks);
    // An index of -1, when there is no next task, is raised to 0 in `scrollTo`.
    this.scrollTo(Math.min(selectedIndex, this.lastPlace), FILL_WAIT_MS);
  }

  protected override configUI(): void {
    const gap = STEP - DupCompetitionPartItem.SIZE;
    this.lastPlace = 0;
    this.list = this.add(new ZorScroller(DupCompetitionPartItem, 405, 95, gap, 0, 'columns'), { x: 56 });
    this.list.scrollPolicyV = 'off';
    const size = { y: 17, width: 46, height: 60 };
    this.leftArrow = this.add(new SimpleButton(ARROW), size);
    this.rightArrow = this.add(new SimpleButton(ARROW), { ...size, x: 514, scaleX: -1 });
    this.onFastTap(this.leftArrow, this.stepLeft);
    this.onFastTap(this.rightArrow, this.stepRight);
  }

  private stepLeft(): void {
    this.stop();
    // Rounding up makes a row between two tasks stop at the nearer left one: 150 goes to place 1
    // at 102, and so does 204.
    const place = Math.ceil(this.list.scrollH / STEP) - 1;
    if (place < 0) Message.show(word('atFirstTask'));
    else this.scrollTo(place);
  }

  private stepRight(): void {
    this.stop();
    // Rounding down does the same to the right: 150 goes to place 2 at 204.
    const place = Math.floor(this.list.scrollH / STEP) + 1;
    if (place > this.lastPlace) Message.show(word('atLastTask'));
    else this.scrollTo(place);
  }

  private stop(): void {
    this.list.stopAnimation();
    stopTweens(this.list);
  }

  private scrollTo(place: number, waitMs = 0): void {
    this.startTween(this.list)
      .wait(waitMs)
      .to({ scrollH: STEP * Math.max(place, 0) }, SCROLL_MS);
  }
}
