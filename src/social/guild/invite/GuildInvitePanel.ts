/*
 * Shows the open invitations in a scroller, with one button that refuses them all. Opening the
 * panel fills the list from `GuildManager`, and each change that the manager announces fills it
 * again. Answers leave as manager events, and the panel never edits the list itself.
 */
import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../../GuildManager';
import { word } from '../guildTexts';
import { GuildInviteItem } from './GuildInviteItem';

/** The guilds that invite the player. */
export class GuildInvitePanel extends PopPanel {
  private list: ZorScroller<GuildInviteItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1034, 630);
    this.setImgTitle('guild_invite');
    this.setInnerBg(988, 458);
  }

  protected override configUI(): void {
    this.add(new Image('guildSkin_json.invite_title_png'), { x: 24, y: 80 });
    this.list = this.add(new ZorScroller(GuildInviteItem, 986, 406), { x: 24, y: 124 });
    const button = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('refuseAllInvitations')), {
      horizontalCenter: 0,
      y: 548,
      width: 160,
      height: 60,
    });
    this.onTap(button, () => {
      const manager = GuildManager.getInstance();
      if (manager.inviteList.length === 0) Message.show(word('noInvitations'));
      else manager.emit(GuildManager.GUILD_INVITE_REFUSE, { id: '0' });
    });
  }

  protected override active(): void {
    this.listen(GuildManager.getInstance(), GuildManager.INVITTE_INFO_UPDATE, this.fill);
    this.list.scrollV = 0;
    this.fill();
  }

  private fill(): void {
    // The whole list is handed over each time, so added and removed invitations take the same
    // path.
    this.list.replaceAllDataProvider(GuildManager.getInstance().inviteList);
  }
}
