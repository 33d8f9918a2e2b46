/*
 * Draws one player's line from a ChatVo and sizes itself to the text. The order in setData
 * matters: the text is laid out first, its measured size gives the bubble, and the bubble's width
 * is then needed to place the parts. The same widget can be given another line later, so setData
 * renews both pictures and positions.
 */
import { Image } from '#core/lib/Image';
import { Box, Row } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { ImageFront } from '#ui/widgets/ImageFront';
import { RichLabel } from '#ui/widgets/RichLabel';
import { RoleHead } from '#ui/widgets/RoleHead';
import { ChatConst } from '../ChatConst';
import { ChatUtil } from '../ChatUtil';
import type { ChatVo } from '../ChatVo';

const HEAD_SIDE = 84;
/** From the head to the bubble. */
const BUBBLE_INSET = 94;
const HEADLINE_HEIGHT = 28;
const PADDING = { x: 30, y: 14 };

/** What a player said, in a bubble beside his head: at the left, or at the right if it was the player himself. */
export class ChatCommonItem extends Box {
  private readonly head = this.add(new RoleHead(), { scale: HEAD_SIDE / 100 });
  private readonly vipNumber = this.add(new ImageFront(), { y: HEAD_SIDE - 22, touchable: false });
  private readonly headline = this.add(new Row({ gap: 6 }), { height: HEADLINE_HEIGHT });
  private readonly channelIcon = this.headline.add(new Image());
  private readonly senderLabel = this.headline.add(new RichLabel());
  private readonly bubble = this.add(new Image('', [16, 40, 28, 4]), { y: HEADLINE_HEIGHT });
  private readonly label = this.add(new RichLabel(), { y: HEADLINE_HEIGHT + PADDING.y });

  constructor(
    width: number,
    private readonly textWidth: number,
  ) {
    super();
    this.width = width;
    this.senderLabel.setLabeLStyle(0, 0, 20, 0x8799b4);
  }

  setData(line: ChatVo): void {
    this.head.headId = line.avatar;
    this.head.setFrame(line.frame);
    this.vipNumber.visible = line.vipLevel > 0;
    this.vipNumber.setText(line.vipLevel, 'front_while', -5);
    this.drawHeadline(line);
    // The wrapping width is set before the text is measured below.
    this.label.setLabeLStyle(this.textWidth, 6, 22, ColorUtil.WHITE_NUM);
    this.label.htmlText = line.content;
    // A text 100 wide and 26 high gives a bubble of 160 by 54; with the headline that makes 82, so
    // the head's 84 decides the height of the item.
    const width = this.label.textWidth + 2 * PADDING.x;
    const height = this.label.textHeight + 2 * PADDING.y;
    this.bubble.set({ source: `chatSkin_json.chat_bg_qipao_${line.isSelf ? 0 : 1}_png`, width, height });
    this.place(line.isSelf, width);
    this.height = Math.max(HEADLINE_HEIGHT + height, HEAD_SIDE);
  }

  private drawHeadline(line: ChatVo): void {
    const { channel, sendTime, isSelf, sendId, sendName, vipLevel } = line;
    const isPrivate = channel === ChatConst.PRIVATE;
    this.channelIcon.source = isPrivate ? '' : `chatSkin_json.channel_${channel}_png`;
    const time = TimeUtil.getTimeStr(sendTime);
    // The player's own line shows the time alone, while another's name is a link that can be
    // tapped.
    this.senderLabel.htmlText = isSelf ? time : `${ChatUtil.nameLink(sendId, sendName, vipLevel)}  ${time}`;
  }

  private place(isSelf: boolean, bubbleWidth: number): void {
    const { width } = this;
    // Takes the left-hand position and the part's own width. In an item 618 wide, a bubble of 160
    // at 94 moves to 618 - 94 - 160 = 364, and its text, which keeps the same padding on both
    // sides, to 394.
    const mirrored = (x: number, partWidth: number) => (isSelf ? width - x - partWidth : x);
    this.head.x = mirrored(0, HEAD_SIDE);
    this.vipNumber.x = mirrored(0, HEAD_SIDE) + 4;
    this.headline.x = mirrored(BUBBLE_INSET + 10, this.headline.width);
    this.bubble.x = mirrored(BUBBLE_INSET, bubbleWidth);
    this.label.x = this.bubble.x + PADDING.x;
  }
}
