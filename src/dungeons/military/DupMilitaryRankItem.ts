/*
 * Lays out one line of the score ranking in three columns and fills it from a ranking entry.
 */
import { RoleManager } from '#core/role/RoleManager';
import type { MirageRankSocketVo } from '#protocol';
import type { RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MedalRankRowBase } from '#war/common/panels/MedalRankRowBase';

/**
 * The columns adjoin and fill the row: 110 + 280 + 146 = 536, each x being the sum of the widths
 * before it.
 */
const LOOK: RankRowLook = {
  width: 536,
  height: 50,
  columns: [
    { x: 0, width: 110 },
    { x: 110, width: 280 },
    { x: 390, width: 146 },
  ],
  stripes: ['', 'dupMilitarySkin_json.rank_kuang_png'],
};

/** A row of the military ranking: medal or rank, name and score. */
export class DupMilitaryRankItem extends MedalRankRowBase<MirageRankSocketVo> {
  protected override get look(): RankRowLook {
    return LOOK;
  }

  protected override dataChanged(): void {
    const { rank, playerName, serverId, score } = this.data;
    const name = RoleManager.getInstance().getSerPlayerName(playerName, serverId);
    // The place takes the first column, and the two values follow in column order.
    this.showPlace(rank, [name, score], ColorUtil.WHITE_NUM);
  }
}
