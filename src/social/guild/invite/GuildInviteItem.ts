/*
 * Draws one row of the invitation list and turns its two buttons into events on `GuildManager`,
 * which `relayGuildRequests` sends on to the server. The row does not remove itself after an
 * answer; it goes when the list is filled again.
 */
import { RankRowBase } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../../GuildManager';
import type { GuildBaseVo } from '../GuildBaseVo';
import { word } from '../guildTexts';

/** A guild that invites the player. */
export class GuildInviteItem extends RankRowBase<GuildBaseVo> {
  protected get look() {
    return {
      width: 986,
      height: 58,
      size: 24,
      columns: [
        { x: 0, width: 113 },
        { x: 113, width: 192 },
        { x: 305, width: 220 },
        { x: 525, width: 172 },
      ],
      stripes: ['guildSkin_json.list_bg_png', ''],
    } as const;
  }

  protected override entryKey({ guildId }: GuildBaseVo): string {
    return guildId;
  }

  protected override configUI(): void {
    super.configUI();
    const place = { y: 6, width: 130, height: 45 };
    const refuse = this.add(new SimpleButton('btnSkin_json.btn_20_png', word('refuse')), { ...place, x: 704 });
    const accept = this.add(new SimpleButton('btnSkin_json.btn_12_png', word('accept')), { ...place, x: 846 });
    const answer = (type: typeof GuildManager.GUILD_INVITE_AGREE) => () => {
      // `data` is read at the tap and not when the button is built, so a row that has since been
      // given another guild answers for the one it now shows.
      if (this.isSettled) GuildManager.getInstance().emit(type, { id: this.data.guildId });
    };
    this.onTap(refuse, answer(GuildManager.GUILD_INVITE_REFUSE));
    this.onTap(accept, answer(GuildManager.GUILD_INVITE_AGREE));
  }

  protected override dataChanged(): void {
    const { guildId, guildLevel, guildName, masterName, fight } = this.data;
    // The place is looked up by guild id in the manager, unlike `GuildListItem`, which uses its
    // own `itemIndex`.
    const index = GuildManager.getInstance().getInviteIndexById(guildId);
    this.showRow(index, [guildLevel, guildName, masterName, fight], ColorUtil.WHITE_NUM);
  }
}
