/*
 * Shows the manager's log records in a scrolling list, filled at each showing and again whenever
 * the manager announces a new log.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { GuildManager } from '../../GuildManager';
import { GuildLogItem } from './GuildLogItem';

/** The page of what has happened in the guild. */
export class GuildLogPanel extends BaseContainer {
  private list: ZorScroller<GuildLogItem>;

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(GuildLogItem, 750, 510));
  }

  protected override active(): void {
    this.listen(GuildManager.getInstance(), GuildManager.UPDATE_GUILD_LOG, this.fill);
    // The list outlasts a showing, so without this it would reopen where the reader left it.
    this.list.scrollV = 0;
    this.fill();
  }

  private fill(): void {
    this.list.replaceAllDataProvider(GuildManager.getInstance().logList);
  }
}
