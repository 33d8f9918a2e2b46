import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ImageFront } from '#ui/widgets/ImageFront';
import { DupGossipManager } from '../DupGossipManager';

/** The x on which title and lines are centred. */
export const MIDDLE = 530;
const WIDTH = 2 * MIDDLE;
const SOUND = '10008';
const DIGIT_WIDTH = 25;

/** The base of the two pop-ups that tell where a door has led. They lie over every other window. */
export abstract class DupGossipBasePanel extends PopPanel {
  /** For the art. */
  protected gBgGp: Box;

  constructor(height: number) {
    super('', true, -1, -1);
    this.setSize(WIDTH, height);
    this.touchEnabled = false;
    this.gBgMask.alpha = 1.8;
    this.gImgCloseTxt.visible = false;
  }

  protected override configUI(): void {
    this.gBgGp = this.add(new Box(), { touchable: false });
  }

  protected override active(): void {
    this.setCloseTime();
    SoundUtil.playEffectSound(SOUND);
  }

  protected override showOn(): void {
    super.showOn(LayerManager.topPopLayer);
  }

  protected addGround(height: number, title: string): void {
    this.gBgGp.add(new Image('dupGossip_json.resultBg_png', [0, 220, 0, 10]), { y: -160, width: WIDTH, height });
    this.gBgGp.add(new Image(title), { x: MIDDLE, y: -40, centered: true });
  }

  protected addFloorNumber(group: Box, y: number): ImageFront {
    return group.add(new ImageFront('', 'front_active', -5), { y });
  }

  /** Writes the floor reached, centred on `centreX`. */
  protected drawNewFloor(number: ImageFront, centreX: number): void {
    const digits = String(DupGossipManager.getInstance().newFloor);
    number.setText(digits);
    number.x = centreX - Math.floor((DIGIT_WIDTH * digits.length) / 2);
  }
}
