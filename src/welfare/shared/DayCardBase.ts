import { Image } from '#core/lib/Image';
import { Box, type Point } from '#engine';
import { ReceiveState } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { CellPools } from '#ui/widgets/cell/CellPools';

/** How the cards of a login event look. */
export interface DayCardLook {
  background?: string;
  picture(day: number): string;
  /** Marks the selected day. */
  frame: string;
  /** The frame lies over the picture, not under it. */
  isFrameAbove?: boolean;
  /** Covers a claimed day, below the seal. */
  shade: string;
  seal: { rotation: number; scale?: number; rise?: number };
  dot: Point;
}

const WIDTH = 156;
const HEIGHT = 283;
const CENTRE = { centered: true, x: WIDTH / 2, y: HEIGHT / 2 };
const SELECTED_DROP = 17;

/** The base of the card of one login day. Its `dispose` gives it back to the pool of its class. */
export abstract class DayCardBase extends BaseContainer {
  private content: Box;
  private frame: Image;
  private picture: Image;
  private shade: Image;
  private seal: Image;

  protected abstract get look(): DayCardLook;

  setSelect(isSelected: boolean): void {
    this.content.y = isSelected ? SELECTED_DROP : 0;
    this.frame.visible = isSelected;
  }

  addBubble(): void {
    ThingTipManager.showTipIcon(this.content, this.look.dot.x, this.look.dot.y);
  }

  removeBubble(): void {
    ThingTipManager.hideTipIcon(this.content);
  }

  override dispose(): void {
    this.removeFromParent();
    this.setSelect(false);
    this.removeBubble();
    CellPools.release(this);
  }

  protected override configUI(): void {
    const { background, frame, isFrameAbove, shade, seal } = this.look;
    // The cards overlap by their margins, so only the pictures take taps.
    this.set({ width: WIDTH, height: HEIGHT + SELECTED_DROP, touchEnabled: false });
    this.content = this.add(new Box(), { width: WIDTH, height: HEIGHT, touchEnabled: false });
    if (background) this.content.add(new Image(background), CENTRE);
    this.picture = this.content.add(new Image(), CENTRE);
    this.frame = new Image(frame).set({ visible: false, touchable: false });
    this.content.addChildAt(this.frame, isFrameAbove ? this.content.children.length : 0);
    this.shade = this.content.add(new Image(shade), CENTRE);
    this.seal = this.content.add(new Image('iconSkin_json.icon_seal_ylq_png'), {
      ...CENTRE,
      y: CENTRE.y - (seal.rise ?? 0),
      rotation: seal.rotation,
      scale: seal.scale ?? 1,
      touchable: false,
    });
  }

  protected show(day: number, state: ReceiveState): void {
    this.picture.source = this.look.picture(day);
    this.shade.visible = this.seal.visible = state === ReceiveState.HasReceive;
    if (state === ReceiveState.CanReceive) this.addBubble();
    else this.removeBubble();
  }
}
