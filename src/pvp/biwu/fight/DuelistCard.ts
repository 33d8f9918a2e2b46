/*
 * Lays out one duelist's card once, in the constructor, for the left or the right edge, and fills
 * it again with each setData. Mirroring is worked out from the card's width, so both edges share
 * one set of measures.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { RoleHead } from '#ui/widgets/RoleHead';
import type { BiWuChallengeVo } from '../BiWuChallengeVo';

const SIZE = { width: 460, height: 104 };
const HEAD = { x: 12, y: 5, side: 94 };
/** The way out of the scene lies beside the right one's head. */
const TEXT = { left: 118, right: 202, width: 240 };

/** One side of a fight: head, name and contest rank. On the right edge all is mirrored. */
export class DuelistCard extends BaseContainer {
  readonly head: RoleHead;
  private readonly nameLabel: Label;
  private readonly rank: ImageFront;
  private readonly noRank: Image;

  constructor(isMirrored: boolean) {
    super();
    // Reflects a box within the card's width: the head at 12 with a width of 94 moves to 460 - 12
    // - 94 = 354.
    const mirror = (x: number, width: number) => (isMirrored ? SIZE.width - x - width : x);
    const textX = isMirrored ? TEXT.right : TEXT.left;
    this.set({ ...SIZE, touchEnabled: false });
    const ground = this.add(new Image('biWu_json.duelist_png'), { ...SIZE, touchable: false });
    // A negative scaleX draws the image leftwards from its x, so x has to move to the card's right
    // edge.
    if (isMirrored) ground.set({ x: SIZE.width, scaleX: -1 });
    this.head = this.add(new RoleHead(), { x: mirror(HEAD.x, HEAD.side), y: HEAD.y, scale: HEAD.side / 100 });
    this.head.showBg = false;
    const textAlign = isMirrored ? 'right' : 'left';
    this.nameLabel = this.add(new Label(), {
      x: mirror(textX, TEXT.width),
      y: 18,
      width: TEXT.width,
      size: 24,
      textAlign,
    });
    // The row is anchored by its outer edge. On the right it ends 202 before the card's edge,
    // exactly where the right-aligned name ends too.
    const rankRow = this.add(new Box(), { y: 54, scale: 0.8, [isMirrored ? 'right' : 'left']: textX });
    rankRow.add(new Image('biWu_json.rankTitle_png'));
    this.rank = rankRow.add(new ImageFront('', 'front_active', -5), { x: 92, y: 1 });
    this.noRank = rankRow.add(new Image('biWu_json.wu_png'), { x: 92 });
  }

  /**
   * The head is reset first because headId is left alone for a player without an avatar id. A rank
   * of 0 shows the image for no rank instead of the number.
   */
  setData({ playerSerName, playerAvatarId, playerHeadFrame, rank }: BiWuChallengeVo): void {
    this.head.reset();
    if (playerAvatarId) this.head.headId = playerAvatarId;
    this.head.setFrame(playerHeadFrame);
    this.nameLabel.text = playerSerName;
    this.rank.visible = rank > 0;
    this.noRank.visible = rank === 0;
    this.rank.setText(rank);
  }
}
