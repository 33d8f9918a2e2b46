/*
 * Lists the guild's members from the manager and opens a menu on the tapped one. The extra entries
 * depend on the player's own post and the member's, which memberMenuKinds weighs. The list is
 * filled at each showing and refilled when the manager announces a new member list.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ZorDownMenu } from '#ui/menu/ZorDownMenu';
import { GuildManager } from '../../GuildManager';
import { openPlayerMenu } from '../../shared/openPlayerMenu';
import { GuildMemberItem } from './GuildMemberItem';
import { appointedJob, memberMenuKinds } from './memberMenu';

/** The page of the members; a tap on one opens his menu. */
export class GuildMemberPanel extends BaseContainer {
  private list: ZorScroller<GuildMemberItem>;

  protected override configUI(): void {
    this.add(new Image('guildSkin_json.memberbg_png'));
    this.list = this.add(new ZorScroller(GuildMemberItem, 740, 480), { y: 40, scrollPolicyH: 'off' });
    this.list.setClickItemCall(this, this.onItemClickHandler);
  }

  protected override active(): void {
    const manager = GuildManager.getInstance();
    this.listen(manager, GuildManager.GUILD_UPDATE_MEMBER_LIST, () =>
      this.list.replaceAllDataProvider(manager.memberList),
    );
    this.list.dataProvider = manager.memberList;
  }

  protected override deActive(): void {
    // The menu is a shared instance that this page doesn't add as a child, so it has to be taken
    // down separately.
    ZorDownMenu.getInstance().removeFromParent();
  }

  private onItemClickHandler(index: number): void {
    const { guildVo, guildJob } = GuildManager.getInstance();
    const row = this.list.getItemByIndex(index);
    if (!guildVo || !row) return;
    const { playerId, guildJob: memberJob } = row.data;
    if (playerId === RoleManager.getInstance().roleInfo.playerID) return;
    // The rows are 58 high, so the menu's point lies 27 below the lower edge of the tapped one.
    const { x, y } = row.localToStage(65, 85);
    // `job` is the post that appointing would give: for a vice leader that of a member, for a
    // member that of a vice leader.
    openPlayerMenu({ playerId, job: appointedJob(memberJob) }, x, y, memberMenuKinds(guildJob, memberJob));
  }
}
