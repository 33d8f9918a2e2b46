import { Box, Ease, GameTouch, type Point, Rect, type Size, stopTweens, tween } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MainUIManager } from '../MainUIManager';
import type { HudButtonRow } from './barButtons';
import { IconMotion } from './IconMotion';

const BUTTON_SIZE = { width: 94, height: 91 };
const FOLD_MS = 300;

/** A bar of function buttons that grows from the lower right corner along one axis, and folds back into it. */
export class HudBar extends Box {
  /** In their fixed order, also those whose function is closed. */
  readonly buttons = new Map<number, SimpleButton>();
  private readonly group = this.add(new Box());
  private readonly motion = new IconMotion();
  private origin: Point = { x: 0, y: 0 };
  private slideMask = new Rect();
  private isUnfolded = true;

  constructor(
    private readonly axis: 'x' | 'y',
    private readonly step: number,
    rows: readonly HudButtonRow[],
  ) {
    super();
    for (const [iconId, picture, open] of rows) {
      const button = new SimpleButton(picture).set(BUTTON_SIZE);
      button.addEventListener(GameTouch.TAP, open, this);
      this.buttons.set(iconId, button);
      MainUIManager.getInstance().registerIcon(iconId, button);
    }
  }

  /** One of the buttons in the bar has a red dot. */
  get hasDot(): boolean {
    const tips = ThingTipManager.getInstance();
    return [...this.buttons].some(([iconId, button]) => button.parent && tips.getFlagValue(iconId) === 1);
  }

  /** Starts anew with the buttons whose function is open. */
  fill(): void {
    this.group.removeChildren();
    for (const [iconId, button] of this.buttons) {
      if (FunctionOpenManager.getInstance().isDownIconOpen(iconId)) this.group.add(button, { alpha: 1 });
    }
    this.placeButtons(() => false);
  }

  /** Does nothing for a button that is in the bar already, or belongs to another. */
  join(iconId: number, isTween: boolean, isFly: boolean): void {
    const button = this.buttons.get(iconId);
    if (!button || button.parent) return;
    this.group.addChild(button);
    this.placeButtons((other) => isTween && other !== button);
    if (isTween) this.motion.enter(button, isFly);
  }

  land(iconId: number): void {
    const button = this.buttons.get(iconId);
    if (button) this.motion.land(button);
  }

  slide(isUnfolded: boolean): void {
    stopTweens(this.group);
    // Buttons may have joined while it was folded.
    if (!this.group.parent) this.group.set(this.restingPoint);
    this.isUnfolded = isUnfolded;
    if (isUnfolded) this.addChild(this.group);
    this.mask = this.slideMask;
    tween(this.group)
      .to(this.restingPoint, FOLD_MS, isUnfolded ? Ease.backOut : Ease.backIn)
      .call(() => this.rest());
  }

  /** Ends any slide. A sliding bar is seen only within `view`, measured from the top left of the stage. */
  place(origin: Point, view: Size): void {
    this.origin = origin;
    this.slideMask = new Rect(0, 0, view.width, view.height);
    stopTweens(this.group);
    this.rest();
  }

  private get restingPoint(): Point {
    const push = this.isUnfolded ? 0 : this.group.children.length * this.step;
    return { ...this.origin, [this.axis]: this.origin[this.axis] + push };
  }

  private rest(): void {
    // At rest there is nothing to cut off, and a mask costs draw calls.
    this.mask = null;
    this.group.set(this.restingPoint);
    if (!this.isUnfolded) this.group.removeFromParent();
  }

  private placeButtons(slides: (button: Box) => boolean): void {
    const joined = [...this.buttons.values()].filter((button) => button.parent);
    for (const [index, button] of joined.entries()) {
      this.motion.moveTo(button, { x: 0, y: 0, [this.axis]: -(index + 1) * this.step }, slides(button));
    }
  }
}
