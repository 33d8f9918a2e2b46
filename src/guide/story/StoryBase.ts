import { Box, captured, clock, eventType, GameTouch, Stage, stage, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { type LineData, StoryItem } from './StoryItem';
import { StoryManager } from './StoryManager';

const TAP_GAP_MS = 500;
const LINE_FADE_MS = 130;
const BUTTON_FADE_MS = 250;
/** By the side that speaks: the button keeps clear of the speaker. */
const CLOSE_BUTTON_X = [1050, 0];

/** The stage of a dialogue: it shows lines and turns taps into steps. A subclass says what the steps are. */
export abstract class StoryBase extends BaseContainer {
  /** Asks the story view to hide (0) or show again (1) what it has around the dialogue. */
  static readonly HIDE_SHOW_STORY_VIEW = eventType<0 | 1>('HIDE_SHOW_STORY_VIEW');

  /** The step that is shown. */
  protected gIndex: number;
  protected closeButton: SimpleButton;
  protected takesTaps: boolean;
  /** When the player last moved the story on, by the engine's clock. */
  private gCurrTime: number;
  /** Newest first; at most two. */
  private gItemList: StoryItem[];
  private ITEM_POOL: StoryItem[];
  private itemsGroup: Box;

  show(): void {
    this.gIndex = 0;
    this.play();
    // A script may have ended already, and the next begun.
    if (this.onStage) StoryManager.getInstance().isStoryIng = true;
  }

  /** Shows step `gIndex`, or closes past the last. */
  protected abstract play(): void;

  protected close(): void {
    this.clearItem();
  }

  protected override configUI(): void {
    this.set({ width: Stage.DESIGN_WIDTH, height: Stage.DESIGN_HEIGHT, fastTaps: true });
    this.gCurrTime = -TAP_GAP_MS;
    this.takesTaps = true;
    this.gItemList = [];
    this.ITEM_POOL = [];
    this.itemsGroup = this.add(new Box());
    this.closeButton = this.add(new SimpleButton('guideSkin_json.guide_3_png'), { x: CLOSE_BUTTON_X[0], y: 490 });
    this.onTap(this.closeButton, (touch) => {
      touch.stopPropagation();
      // The stage has heard this tap first, and it may have been the last.
      if (this.onStage) this.close();
    });
  }

  protected override active(): void {
    this.listen(stage, captured(GameTouch.TAP), () => {
      if (this.onStage && this.takesTaps && clock.now - this.gCurrTime >= TAP_GAP_MS) this.advance();
    });
  }

  protected override deActive(): void {
    StoryManager.getInstance().isStoryIng = false;
  }

  protected advance(): void {
    this.gCurrTime = clock.now;
    this.gIndex++;
    this.play();
  }

  /** Shows a line; the one before stays as a shadow, and any older goes. */
  protected addItem(...line: LineData): void {
    const item = this.ITEM_POOL.pop() ?? new StoryItem();
    item.setData(...line);
    this.gItemList.unshift(this.itemsGroup.add(item, { alpha: 0 }));
    this.fade(this.closeButton.set({ alpha: 0, x: CLOSE_BUTTON_X[item.dir] }), 1, BUTTON_FADE_MS);
    for (const oldest of this.gItemList.splice(2)) this.fade(oldest, 0, LINE_FADE_MS).call(() => this.putAway(oldest));
    this.gItemList.at(1)?.hideItem();
    this.fade(item, 1, LINE_FADE_MS);
  }

  protected clearItem(): void {
    for (const item of this.gItemList.splice(0).reverse()) this.putAway(item);
  }

  private putAway(item: StoryItem): void {
    stopTweens(item);
    item.removeFromParent();
    this.ITEM_POOL.push(item);
  }

  private fade(part: Box, alpha: number, ms: number) {
    stopTweens(part);
    return this.startTween(part).to({ alpha }, ms);
  }
}
