import type { RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { MedalRankRowBase } from '../../../common/panels/MedalRankRowBase';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { word } from '../royalTexts';
import type { RoyalBattleRankVo } from './RoyalBattleRankVo';

const LOOK: RankRowLook = {
  width: 760,
  height: 96,
  columns: [
    { x: 0, width: 110 },
    { x: 110, width: 280 },
  ],
  stripes: ['', 'bgSkin_json.bg_15_png'],
  stripeAlpha: 0.5,
};
const CELLS = 3;

/** A row of the palace ranking, with what the place brings. */
export class RoyalBattleRankItem extends MedalRankRowBase<RoyalBattleRankVo> {
  private cells: PropsGrid[];

  protected override get look(): RankRowLook {
    return LOOK;
  }

  protected override configUI(): void {
    super.configUI();
    this.cells = Array.from({ length: CELLS }, (_, index) =>
      this.add(new PropsGrid(), { x: 410 + 120 * index, y: 8, scale: 0.8 }),
    );
  }

  protected override dataChanged(): void {
    const { rank, guildName, award_list } = this.data;
    const nobody = rank <= RoyalBattleManager.getInstance().cityVoList.length ? word('noGuild') : '------';
    this.showPlace(rank, [guildName || nobody], ColorUtil.ORANGE_NUM);
    for (const [index, cell] of this.cells.entries()) {
      cell.visible = index < award_list.length;
      if (cell.visible) cell.setDataByPropVo(award_list[index]);
    }
  }
}
