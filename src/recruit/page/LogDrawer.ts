/*
 * Slides a log in and out at the right edge of the stage, moving the handle with it. The handle
 * toggles the drawer, and a tap outside an open log shuts it. The log is a child only from its
 * first slide until it has slid out.
 */
import { type Box, GameTouch, stage, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';

const SLIDE_MS = 300;
const OPEN = { handleX: -402, logX: -374, source: 'pubSkin_json.btn_log_1_png' };
const SHUT = { handleX: -37, logX: 0, source: 'pubSkin_json.btn_log_2_png' };

/** A draw log that slides in by its handle. Its origin belongs on the stage's right edge. */
export class LogDrawer extends BaseContainer {
  private readonly handle: SimpleButton;
  private isOpen: boolean;

  constructor(private readonly log: Box) {
    super();
    this.isOpen = false;
    this.handle = this.add(new SimpleButton(SHUT.source), { x: SHUT.handleX, y: 250 });
    this.onTap(this.handle, (touch) => {
      // Otherwise the tap that opens the drawer could go on to the stage listener, which would
      // shut it again.
      touch.stopPropagation();
      this.slide(!this.isOpen);
    });
  }

  protected override active(): void {
    this.listen(stage, GameTouch.TAP, (touch) => {
      const { x, y } = this.log.stageToLocal(touch.stageX, touch.stageY);
      if (!this.isOpen || this.log.getBounds().contains(x, y)) return;
      touch.stopImmediatePropagation();
      this.slide(false);
    });
  }

  protected override deActive(): void {
    this.isOpen = false;
    this.log.removeFromParent();
    this.handle.set({ x: SHUT.handleX, source: SHUT.source });
  }

  private slide(isOpen: boolean): void {
    const { handleX, logX, source } = isOpen ? OPEN : SHUT;
    this.isOpen = isOpen;
    if (!this.log.parent) this.addChildAt(this.log.set({ x: SHUT.logX, y: 4 }), 0);
    this.handle.source = source;
    stopTweens(this.handle);
    stopTweens(this.log);
    this.startTween(this.handle).to({ x: handleX }, SLIDE_MS);
    const slide = this.startTween(this.log).to({ x: logX }, SLIDE_MS);
    // Removal waits for the end of the slide. Reopening earlier stops this tween, so the log then
    // stays.
    if (!isOpen) slide.call(() => this.log.removeFromParent());
  }
}
