import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import type { MirageRankSocketVo } from '#protocol';
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';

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
const MEDALS = 3;

/** A row of the military ranking: medal or rank, name and score. */
export class DupMilitaryRankItem extends RankRowBase<MirageRankSocketVo> {
  private medal: Image;

  protected override get look(): RankRowLook {
    return LOOK;
  }

  protected override configUI(): void {
    super.configUI();
    this.medal = this.add(new Image(), { x: 55, y: 25, centered: true });
  }

  protected override dataChanged(): void {
    const { rank, playerName, serverId, score } = this.data;
    const hasMedal = rank >= 1 && rank <= MEDALS;
    this.medal.source = hasMedal ? `warScoreAward_json.rank_${rank}_png` : '';
    const name = RoleManager.getInstance().getSerPlayerName(playerName, serverId);
    this.showRow(rank, [hasMedal ? '' : rank, name, score], ColorUtil.WHITE_NUM);
  }
}
