/*
 * Runs one tutorial step at a time in a single shared view. Showing a request puts the view on
 * stage, which resets its state, places the hole and, if the control can be measured, follows it
 * frame by frame. The step ends by a tap on the hole, by a countdown after a stray tap, by the
 * loss of the control, or from outside. Every way leads through leaving the stage, where the guide
 * type is reset and the parts on the guide layer are taken down.
 */
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { Box, Clock, clock, type GameTouch, Rect, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { GuideType } from '../GuideConst';
import { GuideManager } from '../GuideManager';
import type { GuideHole, GuideShowVo } from '../GuideShowVo';
import { ViewLockManager } from '../ViewLockManager';
import { GuideMarks } from './GuideMarks';
import { HoleShade } from './HoleShade';

const word = languageTexts({ closesIn: 100905 });

const LIGHT_EFFECT = 10038;
/**
 * Opacity of the shade with a message and without one; the faint one still takes stray taps.
 */
const DARK = 0.5;
const UNSEEN = 0.01;
/** How long a mask waits for a control that has gone or left the screen, before it lets the player go. */
const LOST_CONTROL_MS = 3000;

/** Shows one step of a tutorial: a light on the control, an arrow or a bubble, and a mask that blocks the rest. */
export class GuideMaskView extends BaseContainer {
  /** Seconds from a stray tap until the mask gives way. */
  static readonly SHOW_TIME = 10;

  private request: GuideShowVo;
  /**
   * The hole as last placed, with x and y at its centre, in the view's own coordinates.
   */
  private hole: GuideHole;
  private shade: HoleShade;
  /**
   * Lies over the hole when a tap there is to end the step instead of reaching the control.
   */
  private catcher: Box;
  private marks: GuideMarks;
  private countdownLabel: Label;
  /** These two lie on the guide layer, below the view. */
  private lightHolder: Box;
  private focusFrame: HoleShade;
  /** Null while no countdown runs. */
  private secondsLeft: number | null;
  /**
   * Clock time of the last frame in which the control was in reach or the guide layer was hidden.
   */
  private controlSeenAt: number;

  static getInstance(): GuideMaskView {
    return singleton(GuideMaskView);
  }

  /**
   * The old step is closed before its request is replaced, and the new request is set before the
   * view is added, because activation reads it. Inside a parent of its own the view goes without
   * the light.
   */
  static show(request: GuideShowVo): void {
    GuideMaskView.close();
    const view = GuideMaskView.getInstance();
    view.request = request;
    if (!request.thisParent) LayerManager.guideLayer.addChild(view.lightHolder);
    (request.thisParent ?? LayerManager.guideLayer).addChild(view);
  }

  static close(): void {
    GuideMaskView.getInstance().removeFromParent();
  }

  protected override configUI(): void {
    this.inLayout = false;
    this.shade = this.add(new HoleShade());
    this.catcher = this.add(new Box());
    this.marks = this.add(new GuideMarks());
    this.countdownLabel = this.add(new Label(), { size: 18, textColor: 0xf12b2b, stroke: 2, touchable: false });
    this.lightHolder = new Box().set({ touchable: false });
    this.focusFrame = new HoleShade().set({ touchable: false });
    this.onTap(this.shade, this.onStrayTap);
    this.onTap(this.catcher, this.onHoleTap);
  }

  protected override active(): void {
    const { rect, measure, lockView = false, usePixelHit, arrowDir, showMsg } = this.request;
    GuideManager.getInstance().guideType = lockView ? GuideType.LockGuide : GuideType.UnLockGuide;
    // Without a lock the whole view lets touches pass and only the light and the marks remain.
    this.touchable = this.shade.visible = lockView;
    this.catcher.visible = lockView && !usePixelHit;
    this.marks.visible = this.lightHolder.visible = true;
    this.secondsLeft = null;
    this.controlSeenAt = clock.now;
    this.marks.setData(arrowDir, showMsg);
    this.placeHole(rect);
    this.startEffect(Effect.createEffect(LIGHT_EFFECT), 0, 0, this.lightHolder);
    // Without a measure the hole stays where it was first placed, and the mask never gives way
    // over a lost control.
    if (measure) this.listen(clock, Clock.FRAME, this.followControl);
  }

  protected override deActive(): void {
    GuideManager.getInstance().guideType = GuideType.NoGuide;
    this.lightHolder.removeFromParent();
    this.focusFrame.removeFromParent();
    this.countdownLabel.text = '';
    // Its parent may have left with it, and must not bring an old step back.
    this.removeFromParent();
  }

  private placeHole(hole: GuideHole): void {
    const { x, y, width, height } = hole;
    this.hole = hole;
    this.shade.draw(hole, this.request.showMsg ? DARK : UNSEEN).move(Math.round(x), Math.round(y));
    this.catcher.set({ x: x - width / 2, y: y - height / 2, width, height });
    this.lightHolder.move(x, y);
    this.marks.pointAt(hole);
  }

  /**
   * When nothing can be measured the last hole stays in place, but light and marks vanish and the
   * wait runs on. Redrawing is limited to frames in which the hole has changed.
   */
  private followControl(): void {
    const hole = this.request.measure?.();
    const isThere = !!hole && this.isInReach(hole);
    this.marks.visible = this.lightHolder.visible = isThere;
    if (hole && (['x', 'y', 'width', 'height'] as const).some((key) => hole[key] !== this.hole[key])) {
      this.placeHole(hole);
    }
    // Under a story the layer is hidden, and the wait starts afterwards.
    if (isThere || !LayerManager.guideLayer.visible) this.controlSeenAt = clock.now;
    else if (clock.now - this.controlSeenAt >= LOST_CONTROL_MS) this.giveWay();
  }

  /**
   * Touching the stage with any part is enough. On a stage 1280 wide, a hole starting at x 1400
   * leaves an empty intersection.
   */
  private isInReach(hole: GuideHole): boolean {
    const { x, y } = this.localToStage(hole.x - hole.width / 2, hole.y - hole.height / 2);
    return !new Rect(x, y, hole.width, hole.height).intersection(new Rect(0, 0, stage.width, stage.height)).isEmpty;
  }

  private onHoleTap(touch: GameTouch): void {
    const { touchCB, touchCBThisObj, touchCBParme = [] } = this.request;
    touch.stopPropagation();
    // The view goes before the callback runs: a callback that shows the next step uses this same
    // instance, and removing it afterwards would close that step.
    this.removeFromParent();
    touchCB?.apply(touchCBThisObj, touchCBParme);
  }

  /**
   * Each stray tap may replay the frame once the last has gone, but a running countdown is never
   * restarted.
   */
  private onStrayTap(): void {
    if (!this.focusFrame.parent) this.closeInOnHole();
    if (this.secondsLeft !== null || !GuideManager.getInstance().canLeaveMask) return;
    this.secondsLeft = GuideMaskView.SHOW_TIME;
    this.startTimer(Timer.SECOND, this.countDown);
    // The timer first fires after a second, so the 10 is written at once. The 1 follows after nine
    // seconds and the mask goes after ten.
    this.countDown();
  }

  private closeInOnHole(): void {
    const { x, y } = this.localToStage(this.shade.x, this.shade.y);
    LayerManager.guideLayer.addChildAt(this.focusFrame.draw(this.hole, DARK).set({ x, y, scaleX: 5, scaleY: 5 }), 0);
    this.startTween(this.focusFrame)
      .to({ scaleX: 1, scaleY: 1 }, 500)
      .wait(300)
      .call(() => this.focusFrame.removeFromParent());
  }

  private countDown(): void {
    if (this.secondsLeft) {
      const { x, y } = this.stageToLocal(0, stage.height - 18);
      const text = word('closesIn', this.secondsLeft--);
      this.countdownLabel.set({ text, x, y, width: stage.width, textAlign: 'center' });
      return;
    }
    // Guides and view locks are cleared before the mask gives way, so whoever hears the event
    // finds them already released.
    GuideManager.getInstance().abandonGuides();
    ViewLockManager.getInstance().unlockAll();
    this.giveWay();
  }

  /**
   * Announces that the step ended without the player doing it; a tap on the hole or a plain close
   * emits nothing.
   */
  private giveWay(): void {
    this.removeFromParent();
    GuideManager.getInstance().emit(GuideManager.MASK_GAVE_WAY);
  }
}
