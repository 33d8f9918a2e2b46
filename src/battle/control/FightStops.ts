import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { type GuideOptions, GuideUtil } from '#guide/GuideUtil';
import { OrderOpenView } from '#guide/shared/OrderOpenView';
import { SceneManager } from '../SceneManager';

/** The ways in which the tutorial holds a fight: for a tap, a story or a new button. One stop at a time. */
export class FightStops {
  private readonly bus = GameDispatcher.getInstance();
  /** Takes off the screen what the running stop shows. */
  private takeOff: (() => void) | undefined;

  get isHolding(): boolean {
    return this.takeOff !== undefined;
  }

  /** Until `release`, or until the mask gives way. The sub-step moves on. */
  pointAt(control: Box, options: GuideOptions): void {
    const guide = GuideManager.getInstance();
    const givingWay = guide.once(GuideManager.MASK_GAVE_WAY, () => this.release(), this);
    this.hold(() => {
      givingWay.cancel();
      this.bus.emit(EventName.CLOSE_GUIDE);
    });
    GuideUtil.pointAt(control, options);
    guide.guideIndex++;
  }

  /** Until the story closes. */
  tell(index: number, afterwards?: () => void): void {
    let isClosed = false;
    const onCloseStoryHandler = ({ data }: { data: number | undefined }) => {
      if (data !== index) return;
      isClosed = true;
      this.release();
      afterwards?.();
    };
    const closing = this.bus.addEventListener(EventName.CLOSE_STORY, onCloseStoryHandler, this);
    this.hold(() => {
      closing.cancel();
      if (!isClosed) this.bus.emit(EventName.CLOSE_STORY);
    });
    this.bus.emit(EventName.SHOW_STORY, { index });
  }

  /** Until the icon has landed on its button. */
  present(icon: string, type: number, button: Box, text: string, afterwards: () => void): void {
    const view = OrderOpenView.show(icon, type, button.getStageRect(), afterwards, null, null, text);
    this.hold(() => view.removeFromParent());
  }

  /** Ends the running stop, if there is one, and lets the fight go on. */
  release(): void {
    const { takeOff } = this;
    this.takeOff = undefined;
    takeOff?.();
    SceneManager.getInstance().restore(this);
  }

  private hold(takeOff: () => void): void {
    this.release();
    this.takeOff = takeOff;
    SceneManager.getInstance().suspend(this);
  }
}
