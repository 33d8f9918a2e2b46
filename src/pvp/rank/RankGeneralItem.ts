/*
 * Defines the row for the leaderboards of generals: where its columns stand and which text goes
 * into each.
 */
import { RankItemBase } from './RankItemBase';
import { ownWord } from './rankTexts';

/** A general on a leaderboard, with the player whose he is. */
export class RankGeneralItem extends RankItemBase {
  /**
   * Columns touch: each `x` is the previous `x` plus its width, as in 60 + 110 = 170. The last
   * ends at 684, just short of the worship button at 688.
   */
  static readonly COLUMNS = [
    { x: 0, width: 60 },
    { x: 60, width: 110 },
    { x: 170, width: 170 },
    { x: 340, width: 70 },
    { x: 410, width: 130 },
    { x: 540, width: 60 },
    { x: 600, width: 84 },
  ];

  protected get columnPlaces() {
    return RankGeneralItem.COLUMNS;
  }

  protected get texts() {
    const { rank, generalName, playerName, vipLv, guildName, playerLv, fight } = this.data;
    // Must keep the order and number of the columns. A VIP level of 0 leaves its cell empty.
    return [rank, generalName, playerName, vipLv > 0 ? ownWord('vip') + vipLv : '', guildName, playerLv, fight];
  }
}
