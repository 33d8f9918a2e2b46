/*
 * Fills one row of the ranking from a socket record. The base class draws stripes and columns
 * after LOOK; this class adds the honour icon and picks the values for the four columns.
 */
import { Image } from '#core/lib/Image';
import { type ArenaRankSocketVo, MoneyType } from '#protocol';
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { MoneyUtil } from '#ui/util/MoneyUtil';

const LOOK: RankRowLook = {
  width: 803,
  height: 50,
  columns: [
    { x: 0, width: 170 },
    { x: 170, width: 230 },
    { x: 440, width: 120 },
    { x: 600, width: 203 },
  ],
  stripes: ['bgSkin_json.bg_14_png', 'bgSkin_json.bg_15_png'],
  stripeAlpha: 0.5,
};

/** A row of the arena's ranking: rank, name, honour and fighting power. */
export class ArenaRankItem extends RankRowBase<ArenaRankSocketVo> {
  private honorIcon: Image;

  protected override get look(): RankRowLook {
    return LOOK;
  }

  protected override configUI(): void {
    super.configUI();
    const source = MoneyUtil.getMoneyIconUrlByType(MoneyType.HONOR);
    this.honorIcon = this.add(new Image(source), { x: 424, y: 7, width: 36, height: 36 });
  }

  protected override dataChanged(): void {
    const { rank, playerName, award, fight } = this.data;
    // The honour is the count of the first award; an empty award list gives undefined. That hides
    // the icon and leaves the column blank, whereas a count of 0 is still shown, because ??
    // replaces only null and undefined.
    const honor = award.at(0)?.count;
    this.honorIcon.visible = honor !== undefined;
    this.showRow(rank, [rank, playerName, honor ?? '', fight]);
  }
}
