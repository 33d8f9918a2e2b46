/*
 * Shows level effects as text in two scrollers: a short view that glides to the level reached, and
 * a taller panel that replaces it after a tap. Both labels hold the same text, with reached levels
 * first and coming ones greyed. The method show computes the scroll offset from the reached lines
 * alone, and rewind applies it whenever the text or the open state changes.
 */
import { Image } from '#core/lib/Image';
import { Box, Scroller, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { type DesOf, effectsOf, greyed } from './levelEffects';

const TEXT = { size: 20, lineSpacing: 5 };
const SHORT_LINES = 3;
const SHORT_HEIGHT = 108;
const PADDING = 19;
const SIGN_ROOM = 30;
const SCROLL_MS = 300;

/** Which effects a box lists. */
export interface LevelRange {
  desOf: DesOf;
  /** The level reached. */
  level: number;
  top: number;
  /** 1 unless given. */
  first?: number;
  /** `top` unless given. */
  last?: number;
}

/** The effects of levels, 108 high: three lines around the level reached or, after a tap, all of them upwards. */
export class LevelDesBox extends BaseContainer {
  readonly shortView: Scroller;
  readonly fullView: Scroller;
  private readonly shortLabel: Label;
  private readonly fullLabel: Label;
  private readonly fullGroup: Box;
  private readonly sign: Image;
  /**
   * Where shortView comes to rest, in pixels; set by show and used by each rewind.
   */
  private offset: number;

  /** Add it after whatever the full text is to cover. */
  constructor(width = 450, fullHeight = 215) {
    super();
    this.set({ width, height: SHORT_HEIGHT });
    this.offset = 0;
    this.add(stretched('card'), { width, height: SHORT_HEIGHT });
    [this.shortView, this.shortLabel] = this.addText(this, SHORT_HEIGHT);
    // The bottom edges line up and the panel grows upwards: with the default height it starts at
    // 108 - 215 = -107.
    this.fullGroup = this.add(new Box(), { y: SHORT_HEIGHT - fullHeight, width, height: fullHeight, visible: false });
    this.fullGroup.add(new Image('bgSkin_json.bg_panel_1_png', [15, 17, 1, 1]), { width, height: fullHeight });
    [this.fullView, this.fullLabel] = this.addText(this.fullGroup, fullHeight);
    this.sign = this.add(new Image('btnSkin_json.btn_arrow_2_png'), { centered: true, scale: 0.6 });
    this.sign.move(width - 26, SHORT_HEIGHT - 26);
    this.onTap(this, () => this.showDes(!this.fullGroup.visible));
  }

  /** Levels above the one reached are grey. */
  show({ desOf, level, top, first = 1, last = top }: LevelRange): void {
    // The bounds keep both parts within first and last and free of overlap. Level 3 of 1 to 6
    // gives 1 to 3 as reached and 4 to 6 as coming.
    const reached = effectsOf(desOf, first, Math.min(level, last));
    const coming = effectsOf(desOf, Math.max(level + 1, first), last).map(greyed);
    // Lines as they are drawn count, since an effect may wrap.
    const lines = this.shortLabel.set({ htmlText: reached.join('\n') }).numLines;
    // Below the top one of the three lines is left for what comes next. Five reached lines then
    // give 25 * (5 - 2) = 75, and at the top 25 * (5 - 3) = 50.
    const kept = level < top ? SHORT_LINES - 1 : SHORT_LINES;
    this.offset = lines < SHORT_LINES ? 0 : (TEXT.size + TEXT.lineSpacing) * (lines - kept);
    // The full text may go in only after the measuring above, or the coming lines would be counted
    // as well.
    this.shortLabel.htmlText = this.fullLabel.htmlText = [...reached, ...coming].join('\n');
    this.rewind();
  }

  showDes(isExpanded: boolean): void {
    this.fullGroup.visible = isExpanded;
    this.shortView.visible = !isExpanded;
    this.sign.rotation = isExpanded ? -90 : 90;
    this.rewind();
  }

  protected override active(): void {
    this.showDes(false);
  }

  protected override deActive(): void {
    this.shortView.stopAnimation();
    this.fullView.stopAnimation();
    // The next activation glides from the top again.
    this.shortView.scrollV = 0;
  }

  private addText(parent: Box, boxHeight: number): [Scroller, Label] {
    // Leaves room for the arrow at the right: 450 - 38 - 30 = 382.
    const width = this.width - 2 * PADDING - SIGN_ROOM;
    const view = parent.add(new Scroller(), { x: PADDING, y: PADDING, width, height: boxHeight - 2 * PADDING });
    view.scrollPolicyH = 'off';
    return [view, view.content.add(new Label(), { ...TEXT, width })];
  }

  private rewind(): void {
    this.fullView.stopAnimation();
    this.fullView.scrollV = 0;
    // Stops a glide still under way, so that two tweens don't drive scrollV at once.
    stopTweens(this.shortView);
    // Off the stage only the offset is kept; active calls showDes, which comes back here and
    // starts the glide.
    if (this.onStage) this.startTween(this.shortView).to({ scrollV: this.offset }, SCROLL_MS);
  }
}
