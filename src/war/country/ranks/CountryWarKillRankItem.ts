/*
 * Draws one place of the kill ranking: the base class lays out the four texts by `LOOK`, and this
 * class adds a box button that opens `CountryWarKillBoxTips` with the awards of that rank.
 */
import type { KillRankListSocketVo } from '#protocol';
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarKillBoxTips } from './CountryWarKillBoxTips';

/**
 * Each column starts where the one before it ends, and the last ends at 477 + 153 = 630, which
 * leaves room for the button at 656.
 */
const LOOK: RankRowLook = {
  width: 733,
  height: 55,
  columns: [
    { x: 0, width: 100 },
    { x: 100, width: 190 },
    { x: 290, width: 187 },
    { x: 477, width: 153 },
  ],
  stripes: ['', 'bgSkin_json.bg_14_png'],
};

/** A row of the kill ranking; its button shows what the place is worth. */
export class CountryWarKillRankItem extends RankRowBase<KillRankListSocketVo> {
  protected override get look(): RankRowLook {
    return LOOK;
  }

  protected override configUI(): void {
    super.configUI();
    const box = this.add(new SimpleButton('countryWarKillRankSkin_json.box_png'), { x: 656, y: 4 });
    this.onTap(box, () => {
      // The rank is read at the tap, so it fits the data that the row holds by then.
      const items = CountryWarManager.getInstance().getKillRankBoxPropVoByRank(this.data.rank.value);
      CountryWarKillBoxTips.showTip(items);
    });
  }

  protected override dataChanged(): void {
    const { rank, playerName, guildName, killNum } = this.data;
    this.showRow(rank.value, [rank.value, playerName, guildName, killNum]);
  }
}
