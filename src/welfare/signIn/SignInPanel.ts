/*
 * Draws the sign-in page from SignInManager and rebuilds it whole instead of patching it. Opening
 * the page and UPDATE_SIGNIN_DATA both lead to build, which disposes the old cells, makes new ones
 * from the manager's lists and scrolls both areas to what can be taken. The two cell arrays are
 * the state that the steps share: the scrolling and the guide read them, so they must be filled
 * first. Leaving the page disposes the cells too.
 */
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { Rect, Scroller, stopTweens } from '#engine';
import { ArrowDir } from '#guide/GuideShowVo';
import { PopTabView } from '#ui/base/PopTabView';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { signInGuide } from '../window/welfareGuides';
import { ownWord, word } from '../window/welfareTexts';
import { SignInAwardItem } from './SignInAwardItem';
import { SignAwardState, SignState } from './SignInConst';
import { SignInGridItem } from './SignInGridItem';
import { SignInManager } from './SignInManager';

const GRID = { x: 28, y: 175, width: 850, height: 345 };
const PER_ROW = 6;
const COLUMN_GAP = 20;
const ROW_GAP = 17;
const STRIP = { x: 22, y: 526, width: 850, height: 143 };
/** From one chest to the next. */
const TIER_STEP = 184;

/** The sign-in page: the days of the period above, the chests for signed days along a bar below. */
export class SignInPanel extends PopTabView {
  private signedLabel: Label;
  private grid: Scroller;
  private strip: Scroller;
  private track: Image;
  private bar: Image;
  private dayCells: SignInGridItem[];
  private tierCells: SignInAwardItem[];

  protected override configUI(): void {
    this.dayCells = [];
    this.tierCells = [];
    this.add(new Image('signIn_json.banner_png'), { x: 4, y: 86 });
    this.signedLabel = this.add(new Label(), { ...Label.OUTLINED, x: 290, y: 100, size: 26 });
    this.add(new Label(ownWord('signInRule')), { ...Label.OUTLINED, x: 290, y: 136, size: 20, textColor: 0xf3e4c2 });
    this.grid = this.add(new Scroller(), { ...GRID, scrollPolicyH: 'off' });
    this.add(new Image('signIn_json.shelf_png'), { x: 4, y: STRIP.y });
    this.strip = this.add(new Scroller(), { ...STRIP, scrollPolicyV: 'off' });
    this.track = this.strip.content.add(stretched('barTrack'), { x: 60, y: 62 });
    this.bar = this.strip.content.add(stretched('barFill'), { x: 60, y: 64 });
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_SIGNIN_DATA, this.build);
    this.build();
    this.nomalGuide();
  }

  protected override deActive(): void {
    this.giveCellsBack();
  }

  private build(): void {
    // Has to come before the building, which assigns new arrays: cells still held by the old ones
    // would have nothing left to dispose them.
    this.giveCellsBack();
    this.signedLabel.htmlText = word('signedDays', SignInManager.getInstance().signInTimes);
    this.buildStrip();
    this.scrollToClaimableTier();
    this.buildGrid();
  }

  private giveCellsBack(): void {
    // splice(0) empties both arrays as it hands over their cells, so a build that follows deActive
    // finds nothing to dispose twice.
    for (const cell of [...this.dayCells.splice(0), ...this.tierCells.splice(0)]) cell.dispose();
  }

  private buildStrip(): void {
    const manager = SignInManager.getInstance();
    const tiers = manager.getSignInAwardCfg();
    this.tierCells = tiers.map((tier, index) => {
      const cell = SignInAwardItem.getSignInAwardItem();
      cell.setData(index + 1, tier);
      return this.strip.content.add(cell, { x: TIER_STEP * index });
    });
    // The track runs from the first chest to the last, so eight chests need seven steps: 7 * 184 =
    // 1288. With no tiers the max keeps the width at 0 instead of -184.
    this.track.width = Math.max(tiers.length - 1, 0) * TIER_STEP;
    // Progress is counted in chest steps, so a tierProgress of 2.5 fills 460.
    this.bar.set({ width: manager.tierProgress * TIER_STEP, visible: manager.tierProgress > 0 });
  }

  /** Without one the strip returns to its start. */
  private scrollToClaimableTier(): void {
    const { strip } = this;
    const index = this.tierCells.findIndex((cell) => cell.state === SignAwardState.CanRec);
    const left = Math.max(index, 0) * TIER_STEP;
    // Reckoned with wider gaps than the chests have, so that a little of the next one shows.
    const right = index < 0 ? 0 : 120 * (index + 1) + 82 * index;
    // For index 5, left is 920 and right 1130. From scrollH 0 that overruns the view of 850, so
    // the strip moves to 280, or to its end if that is less; from 1000 it moves back to 920. For
    // index 3, right is 726 and a strip at 0 stays.
    const isBefore = left < strip.scrollH;
    // Stopped before the early return, or a tween from an earlier build could still carry the
    // strip away from where it is to stay.
    stopTweens(strip);
    if (!isBefore && right - strip.scrollH <= STRIP.width) return;
    strip.stopAnimation();
    this.startTween(strip).to({ scrollH: isBefore ? left : Math.min(right - STRIP.width, strip.maxScrollH) }, 100);
  }

  private buildGrid(): void {
    const { grid } = this;
    const days = SignInManager.getInstance().getSignInCfg();
    this.dayCells = days.map((data, index) => {
      // Index 7 falls in the second row and second column: x is WIDTH + 20, y is 17 + HEIGHT + 17.
      const x = (index % PER_ROW) * (SignInGridItem.WIDTH + COLUMN_GAP);
      const y = ROW_GAP + Math.floor(index / PER_ROW) * (SignInGridItem.HEIGHT + ROW_GAP);
      return grid.content.add(SignInGridItem.getSignInGridItem().set({ data, x, y }));
    });
    const due = this.dayCells.find((cell) => cell.state === SignState.CanSign);
    grid.stopAnimation();
    // Keeps the gap above the due day's row in view. The limit matters for the last rows, and
    // without a due day the grid goes to its top.
    grid.scrollV = due ? Math.min(due.y - ROW_GAP, grid.maxScrollV) : 0;
  }

  /** At the place of the first day, since the cells change with every building. */
  private nomalGuide(): void {
    // In the page's coordinates: the grid's corner plus the first cell's offset, so x 28 and y 175
    // + 17 = 192.
    const area = new Rect(GRID.x, GRID.y + ROW_GAP, SignInGridItem.WIDTH, SignInGridItem.HEIGHT);
    if (this.dayCells.length > 0) signInGuide.pointInPage(this, this, { area, arrowDir: ArrowDir.DOWN });
  }
}
