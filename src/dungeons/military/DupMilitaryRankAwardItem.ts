/*
 * Draws one row of the award list, with the band's name on the left and its items on the right.
 * The parts are built once, and dataChanged refills them from whichever band the row holds.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { NamedAwardRow } from '../shared/NamedAwardRow';
import type { DupMilitaryRankAwardBaseVo } from './DupMilitaryRankAwardBaseVo';

/** One band of ranks and its items. */
export class DupMilitaryRankAwardItem extends BaseItemRenderer<DupMilitaryRankAwardBaseVo> {
  private title: Label;
  private awards: NamedAwardRow;

  protected override configUI(): void {
    this.set({ width: 566, height: 130 });
    const look = { size: 24, textColor: ColorUtil.ORANGE_NUM, textAlign: 'center' } as const;
    this.title = this.add(new Label(), { y: 52, width: 180, ...look });
    this.awards = this.add(new NamedAwardRow(125, 0.8), { x: 190, y: 10 });
    this.add(new Image('lineSkin_json.line_1_png'), { y: 128, width: 566 });
  }

  protected override dataChanged(): void {
    // Set as htmlText, so markup in the configured band name is rendered rather than printed.
    this.title.htmlText = this.data.rankDec;
    this.awards.setItems(this.data.awradsList);
  }
}
