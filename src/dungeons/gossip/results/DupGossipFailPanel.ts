/*
 * Adds the art for a fall to the shared pop-up and writes the floor number into it. The art is
 * laid out once, and the number is drawn anew at each opening.
 */
import { Image } from '#core/lib/Image';
import type { ImageFront } from '#ui/widgets/ImageFront';
import { DupGossipBasePanel, MIDDLE } from './DupGossipBasePanel';

/** Tells to which floor a wrong door has sent the player down. */
export class DupGossipFailPanel extends DupGossipBasePanel {
  private floorNumber: ImageFront;

  constructor() {
    super(238);
  }

  protected override configUI(): void {
    super.configUI();
    this.addGround(410, 'dupGossip_json.failTitle_png');
    this.gBgGp.add(new Image('dupGossip_json.failFont_png'), { x: MIDDLE, y: 78, centered: true });
    this.gBgGp.add(new Image('dupGossip_json.downFont_png'), { x: 340, y: 124 });
    this.floorNumber = this.addFloorNumber(this.gBgGp, 131);
  }

  protected override active(): void {
    super.active();
    // For floor 2 the number starts at 557 - 12 = 545, half a digit's width left of the centre and
    // rounded down.
    this.drawNewFloor(this.floorNumber, 557);
  }
}
