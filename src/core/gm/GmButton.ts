import { captured, GameTouch, type Listener, stage } from '#engine';
import { SimpleButton } from '#ui/widgets/SimpleButton';

const within = (value: number, max: number) => Math.min(Math.max(value, 0), max);

/** The button that opens the GM console. It can be dragged out of the way, and a drag is no tap. */
export class GmButton extends SimpleButton {
  private dragListeners: Listener[] = [];
  private wasDragged = false;

  constructor() {
    super('btnSkin_json.btn_2_png', 'GM');
    this.set({ width: 70, height: 50 });
    this.addEventListener(GameTouch.BEGIN, this.beginDrag, this);
    this.addEventListener(captured(GameTouch.TAP), this.swallowTapOfDrag, this);
  }

  private beginDrag(begin: GameTouch): void {
    const [offsetX, offsetY] = [this.x - begin.stageX, this.y - begin.stageY];
    const follow = ({ stageX, stageY, touchId }: GameTouch) => {
      if (touchId !== begin.touchId) return;
      this.wasDragged = true;
      // A mouse can leave the stage; the button must not.
      this.move(within(stageX, stage.width) + offsetX, within(stageY, stage.height) + offsetY);
    };
    this.endDrag();
    this.wasDragged = false;
    this.dragListeners = [
      stage.addEventListener(captured(GameTouch.MOVE), follow),
      ...[GameTouch.END, GameTouch.CANCEL, GameTouch.RELEASE_OUTSIDE].map((type) =>
        stage.addEventListener(captured(type), this.endDrag, this),
      ),
    ];
  }

  private endDrag(): void {
    for (const listener of this.dragListeners.splice(0)) listener.cancel();
  }

  private swallowTapOfDrag(tap: GameTouch): void {
    if (this.wasDragged) tap.stopPropagation();
  }
}
