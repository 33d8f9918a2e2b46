/*
 * Turns one member's record into six texts and gives them to the base row with a text colour.
 */
import { GameManager } from '#core/app/GameManager';
import { GuildConst } from '#protocol';
import { RankRowBase } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import type { GuildMemberVo } from '../GuildMemberVo';
import { guildWord, word } from '../guildTexts';

const MUTED = 0x8799b4;

/**
 * A job that is neither leader nor vice leader reads as plain member, unknown numbers included.
 */
function nameOfPost(job: number): string {
  if (job === GuildConst.JOB_MASTER) return guildWord('leader');
  return word(job === GuildConst.JOB_FU_MASTER ? 'viceLeader' : 'member');
}

/** A member of the player's guild; who is offline is muted. */
export class GuildMemberItem extends RankRowBase<GuildMemberVo> {
  /**
   * Each column starts where the one before it ends, and the widths add up to the row's 740. Their
   * order is that of the texts in dataChanged.
   */
  protected get look() {
    return {
      width: 740,
      height: 58,
      size: 20,
      columns: [
        { x: 0, width: 170 },
        { x: 170, width: 100 },
        { x: 270, width: 70 },
        { x: 340, width: 130 },
        { x: 470, width: 120 },
        { x: 590, width: 150 },
      ],
      stripes: ['guildSkin_json.member_kuang_png', ''],
    } as const;
  }

  protected override dataChanged(): void {
    const { playerName, guildJob, playerLevel, playerFight, contribution, onlineState, offlineTime } = this.data;
    const isOnline = onlineState !== 0;
    // For a member who is online this number goes unused; his state is the online word instead.
    const away = GameManager.getInstance().clientTime - offlineTime;
    const state = isOnline ? guildWord('online') : TimeUtil.getTimeStrBySeconds5(away);
    const texts = [playerName, nameOfPost(guildJob), playerLevel, playerFight, contribution, state];
    this.showRow(this.itemIndex, texts, isOnline ? ColorUtil.WHITE_NUM : MUTED);
  }
}
