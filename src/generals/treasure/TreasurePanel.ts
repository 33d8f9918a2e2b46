/*
 * Draws the treasure page from the state in TreasureManager and redraws it when UPDATE_TREASURE
 * arrives. An ordinary gain goes straight to updateView with a running bar. A step up first runs
 * the bar full, waits for that run, asks for the success panel and only then shows the new step.
 * The step and experience last taken over stay in fields, so that the next message can be turned
 * into a gain that floats over the bar.
 */
import { UrlManager } from '#core/app/UrlManager';
import type { AttVo } from '#core/role/AttVo';
import { Box, Ease } from '#engine';
import { PopTabView } from '#ui/base/PopTabView';
import { Label } from '#ui/widgets/Label';
import { ProgressLabelType } from '#ui/widgets/ProgressBarConst';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { FigureStand } from '../link/FigureStand';
import { linkWord } from '../link/linkTexts';
import { LevelComparison } from '../shared/LevelComparison';
import { SectionHeading } from '../shared/SectionHeading';
import { TreasureManager } from './TreasureManager';
import { TreasureStepper } from './TreasureStepper';
import { comparedBonuses, titleOf } from './treasureLines';

const BAR = { x: 45, y: 312, width: 400 };
/**
 * Used for the bar's run and for the timeout in onUpdate alike, so the success panel is asked for
 * just as the bar is due to be full.
 */
const BAR_RUN_MS = 300;
const GAIN = { rise: 47, ms: 500, color: 0x2fc065 };

/** The hub's page of the treasure: its picture, its bonuses now and at the next step, its experience and its upgrade. */
export class TreasurePanel extends PopTabView {
  private stand: FigureStand;
  private side: Box;
  private comparison: LevelComparison;
  /** All that the top step has no use for. */
  private growth: Box;
  private bar: UIProgressBar;
  private topLabel: Label;
  /** What the page last showed. */
  private gCurStep: number;
  private gCurExp: number;
  /** The bar runs full before the new step shows. */
  private gIsStepUp: boolean;

  protected override configUI(): void {
    this.stand = this.add(new FigureStand());
    this.side = this.add(new Box(), { x: 386, width: 490 });
    this.side.add(new SectionHeading(linkWord('treasureAttributes'), 450), { x: 20, y: 20 });
    this.comparison = this.side.add(new LevelComparison(190, 42), { x: 8, y: 78 });
    // Sits at the origin of `side`, so its children use the same coordinates as their neighbours
    // there, and one `visible` switch hides heading, bar and stepper together.
    this.growth = this.side.add(new Box(), { width: 490 });
    this.growth.add(new SectionHeading(linkWord('treasureProgress'), 450), { x: 20, y: 258 });
    const track = stretched('barTrack').set(BAR);
    const fill = stretched('barFill').set({ x: BAR.x + 2, y: BAR.y + 2 });
    this.bar = this.growth.add(new UIProgressBar(fill, track, ProgressLabelType.REQUESTED), { showEffect: true });
    this.growth.add(new TreasureStepper(), { y: 360 });
    // Belongs to `side` and not to `growth`, because it shows exactly when `growth` is hidden.
    this.topLabel = this.side.add(new Label(linkWord('treasureAtTop')), { horizontalCenter: 0, y: 410, size: 26 });
    this.topLabel.textColor = 0xf0c765;
  }

  protected override active(): void {
    this.listen(TreasureManager.getInstance(), TreasureManager.UPDATE_TREASURE, ({ data }) =>
      this.onUpdate(data.isStepUp),
    );
    // Left true from an earlier showing, this would make onUpdate return before every redraw.
    this.gIsStepUp = false;
    this.updateView(false);
  }

  /**
   * The gain has to be worked out before the two fields are overwritten, since they are its
   * starting point. Going from step 3 with 80 of 100 to step 4 with 10 gives 100 + (10 - 80) = 30,
   * so "+30" floats.
   */
  private onUpdate(isStepUp: boolean): void {
    const treasure = TreasureManager.getInstance();
    // The size of the step last shown, not of the new one. It is undefined before the first
    // message, when the step is -1, and then no gain is floated.
    const full = treasure.getTreasureConfigVo(this.gCurStep)?.maxExp;
    if (full !== undefined) this.setChangeExp(treasure.getChangeExp(this.gCurStep, this.gCurExp));
    this.gCurStep = treasure.curTreasureStep;
    this.gCurExp = treasure.curTreasureExp;
    // During a step-up run further messages still float their gain and move the fields on, but the
    // redraw is left to onProgressComplete, which reads the manager's state at that time.
    if (this.gIsStepUp) return;
    if (!isStepUp) {
      this.updateView(true);
      return;
    }
    const before = treasure.oldAttList;
    this.gIsStepUp = true;
    // Fills the bar against the old step's maximum; the new step's numbers would make it fall back
    // before it was seen full.
    this.bar.setValue(full ?? 0, full ?? 0, true, false, false, false, BAR_RUN_MS);
    this.startTimeout(BAR_RUN_MS, () => this.onProgressComplete(before));
  }

  /**
   * Ends the step-up run: asks for the success panel, lets later messages redraw again and draws
   * whatever step the manager holds by now.
   */
  private onProgressComplete(before: readonly AttVo[]): void {
    const treasure = TreasureManager.getInstance();
    // A quick second upgrade has made the new attributes the old ones by now.
    treasure.oldAttList = before;
    treasure.emit(TreasureManager.OPEN_TREASURE_SUC_PANEL);
    this.gIsStepUp = false;
    this.updateView(false);
  }

  /**
   * Also takes over step and experience, so the next gain is counted from what is on screen.
   * Without a row for the step, as before the first message, picture and side are hidden and
   * nothing else is touched. Without a next row, the comparison has no right-hand values and the
   * top label replaces `growth`.
   */
  private updateView(isAnimated: boolean): void {
    const { curConfigVo: row, nextConfigVo: next, curTreasureStep, curTreasureExp } = TreasureManager.getInstance();
    this.gCurStep = curTreasureStep;
    this.gCurExp = curTreasureExp;
    this.stand.visible = this.side.visible = row !== undefined;
    if (!row) return;
    this.stand.show(UrlManager.getTreasureFigureUrl(row.figure), titleOf(row));
    this.comparison.show(comparedBonuses(row.attrList, next?.attrList), 'treasure', row.step);
    this.growth.visible = next !== undefined;
    this.topLabel.visible = next === undefined;
    this.bar.setValue(curTreasureExp, row.maxExp, isAnimated, false, false, false, BAR_RUN_MS);
  }

  /** Floats what an upgrade has brought over the bar. */
  private setChangeExp(amount: number): void {
    // Zero comes from a message without progress or with a lower step, a negative amount from
    // experience that fell within the same step; neither is shown.
    if (amount <= 0) return;
    // Starts at x 45 + 400 - 80 = 365, near the right end of the bar, and rises from y 312 to 265.
    // As a child of `growth` it vanishes with it at the top step.
    const label = this.growth.add(Label.getLabel(), { x: BAR.x + BAR.width - 80, y: BAR.y, size: 24 });
    label.set({ text: `+${amount}`, textColor: GAIN.color });
    const floating = {
      live: true,
      // Reached from the end of the tween and through whileActive, so it may be called twice;
      // `live` lets the label be disposed of only once.
      cancel() {
        if (floating.live) label.dispose();
        floating.live = false;
      },
    };
    this.startTween(label)
      .to({ y: BAR.y - GAIN.rise }, GAIN.ms, Ease.quartOut)
      .call(floating.cancel);
    this.whileActive(floating);
  }
}
