/*
 * Lays out a player's row in six columns, whose places `RankRoleView` also uses for the headings,
 * so that both stay aligned.
 */
import { RankItemBase } from './RankItemBase';
import { ownWord } from './rankTexts';

/** A player on a leaderboard. */
export class RankRoleItem extends RankItemBase {
  static readonly COLUMNS = [
    { x: 0, width: 70 },
    { x: 70, width: 200 },
    { x: 270, width: 80 },
    { x: 350, width: 150 },
    { x: 500, width: 70 },
    { x: 570, width: 110 },
  ];

  protected get columnPlaces() {
    return RankRoleItem.COLUMNS;
  }

  /**
   * In the order of `COLUMNS`. A VIP level of 0 leaves its cell empty, while 3 gives the VIP word
   * followed by 3.
   */
  protected get texts() {
    const { rank, playerName, vipLv, guildName, playerLv, fight } = this.data;
    return [rank, playerName, vipLv > 0 ? ownWord('vip') + vipLv : '', guildName, playerLv, fight];
  }
}
