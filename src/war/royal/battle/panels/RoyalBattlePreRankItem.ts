import type { RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MedalRankRowBase } from '../../../common/panels/MedalRankRowBase';
import type { RoyalBattleRankVo } from './RoyalBattleRankVo';

const LOOK: RankRowLook = {
  width: 560,
  height: 50,
  columns: [
    { x: 0, width: 110 },
    { x: 110, width: 280 },
    { x: 390, width: 170 },
  ],
  stripes: ['', 'bgSkin_json.bg_15_png'],
  stripeAlpha: 0.5,
};

/** A row of the ready and the score ranking. */
export class RoyalBattlePreRankItem extends MedalRankRowBase<RoyalBattleRankVo> {
  protected override get look(): RankRowLook {
    return LOOK;
  }

  protected override dataChanged(): void {
    const { rank, guildName, value } = this.data;
    this.showPlace(rank, [guildName, value], ColorUtil.WHITE_NUM);
  }
}
