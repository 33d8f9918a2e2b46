/*
 * Draws one log entry as a line of text on a background that alternates from row to row. The text
 * comes from `guildLogLine`, and the background from the entry's place in the manager's log.
 */
import { Image } from '#core/lib/Image';
import type { GuildLogSocketVo } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { GuildManager } from '../../GuildManager';
import { guildLogLine } from './guildLogLine';

/** One line of the guild's log. */
export class GuildLogItem extends BaseItemRenderer<GuildLogSocketVo> {
  private stripe: Image;
  private line: Label;

  protected override configUI(): void {
    this.set({ width: 750, height: 51 });
    this.stripe = this.add(new Image(), { width: 750, height: 51 });
    this.line = this.add(new Label(), { x: 18, y: 14, size: 20 });
  }

  protected override dataChanged(): void {
    const { time, optName, optedName, opt, intArgc } = this.data;
    // Several fields together identify the entry, as no id is used for it.
    const index = GuildManager.getInstance().getLogIndex(time, optName, optedName, opt.value, intArgc.value);
    // Of the places 0, 1 and 2, just 1 gets the picture.
    this.stripe.source = index % 2 === 1 ? 'guildSkin_json.member_kuang_png' : '';
    this.line.htmlText = guildLogLine(this.data);
  }
}
