/*
 * Draws one row of the guild list with a single button that applies or withdraws, depending on
 * whether the manager records an application to that guild. The tap leaves through
 * `GameDispatcher`, not through `GuildManager` as the invitations do. The row does not flip its
 * button on a tap; that happens when the list hands it data again.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuildApplication } from '#protocol';
import { RankRowBase } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MeleeConst } from '#war/melee/MeleeConst';
import { GuildManager } from '../../GuildManager';
import type { GuildBaseVo } from '../GuildBaseVo';
import { guildWord } from '../guildTexts';

/** A guild that the player can apply to, or withdraw from. */
export class GuildListItem extends RankRowBase<GuildBaseVo> {
  private button: SimpleButton;

  protected get look() {
    return {
      width: 989,
      height: 57,
      columns: [
        { x: 0, width: 90 },
        { x: 90, width: 90 },
        { x: 180, width: 190 },
        { x: 370, width: 190 },
        { x: 560, width: 110 },
        { x: 670, width: 140 },
      ],
      stripes: ['guildSkin_json.list_bg_png', ''],
    } as const;
  }

  protected override entryKey({ guildId }: GuildBaseVo): string {
    return guildId;
  }

  protected override configUI(): void {
    super.configUI();
    this.button = this.add(new SimpleButton(), { x: 824, y: 6, width: 150, height: 45, labelSize: 22 });
    this.onTap(this.button, () => {
      if (!this.isSettled) return;
      // Decided at the tap, so the request fits the manager's record even if the row has not been
      // redrawn since.
      const type = this.hasApplied ? GuildApplication.WITHDRAW : GuildApplication.APPLY;
      GameDispatcher.getInstance().emit(EventName.REQ_JOIN_GUILD, { id: this.data.guildId, type });
    });
  }

  protected override dataChanged(): void {
    const { country, guildLevel, guildName, masterName, memberNumNow, memberNumLimit, fight } = this.data;
    const members = `${memberNumNow}/${memberNumLimit}`;
    const texts = [MeleeConst.getCountryName(country), guildLevel, guildName, masterName, members, fight];
    this.showRow(this.itemIndex, texts, ColorUtil.WHITE_NUM);
    const label = guildWord(this.hasApplied ? 'withdraw' : 'apply');
    // A new label reverses what the button does, so the row is unsettled and the `isSettled` test
    // can drop a tap that was meant for the old label. The comparison must come before `set`
    // overwrites that label.
    if (label !== this.button.label) this.unsettle();
    this.button.set({ source: this.hasApplied ? 'btnSkin_json.btn_20_png' : 'btnSkin_json.btn_12_png', label });
  }

  private get hasApplied(): boolean {
    return GuildManager.getInstance().hasAppliedTo(this.data.guildId);
  }
}
