import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import type { DupGossipRankVo } from '../rank/DupGossipRankVo';
import { DIM_BLUE } from '../stageParts/looks';

const ROW = { width: 280, height: 50 };

/** Without an entry it only fills the list. */
export interface GossipRankRow {
  rank: number;
  entry?: DupGossipRankVo;
}

/** A row of the gossip ranking: rank, name and pass time. */
export class DupGossipRankItem extends BaseItemRenderer<GossipRankRow> {
  static readonly COLUMNS = [
    { x: 4, width: 48, textAlign: 'center' },
    { x: 52, width: 134, textAlign: 'center' },
    { x: 186, width: 90, textAlign: 'center' },
  ] as const;

  private band: Image;
  private columns: Label[];

  protected override configUI(): void {
    this.set(ROW);
    this.band = this.add(new Image('rankSkin_json.itemBg_png'), ROW);
    this.columns = DupGossipRankItem.COLUMNS.map((column) => this.add(new Label(), { ...column, y: 16, size: 18 }));
  }

  protected override dataChanged(): void {
    const { rank, entry } = this.data;
    const texts = entry ? [String(rank), entry.playerName, TimeUtil.seconds2Common(entry.value)] : [];
    const textColor = entry?.isSelf ? ColorUtil.WHITE_NUM : DIM_BLUE;
    this.band.visible = rank % 2 === 0;
    for (const [index, column] of this.columns.entries()) column.set({ text: texts.at(index) ?? '', textColor });
  }
}
