import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { RichLabel } from '#ui/widgets/RichLabel';
import { ChatUtil } from '../ChatUtil';
import type { ChatVo } from '../ChatVo';

const SIZE = 22;
const PLAYER_COLOR = 0xd0cccc;
const SYSTEM_COLOR = 0xdcdcdc;
/** The room for the channel's icon. */
const INDENT = '\u3000\u3000\u3000';

/** A line as running text: the channel, the sender unless it is the server, and the words. */
export class ChatItem extends Box {
  private readonly icon = this.add(new Image());
  private readonly label = this.add(new RichLabel());

  constructor(private readonly textWidth: number) {
    super();
  }

  setData(line: ChatVo): void {
    const { isSystem, channel, content, params } = line;
    this.icon.source = `chatSkin_json.channel_${channel}_png`;
    this.label.setLabeLStyle(this.textWidth, 6, SIZE, isSystem ? SYSTEM_COLOR : PLAYER_COLOR);
    this.label.params = params;
    this.label.htmlText = INDENT + (isSystem ? '' : ChatUtil.makeName(line)) + content;
    this.height = this.label.textHeight;
  }
}
