import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import type { DupGossipRankVo } from '../rank/DupGossipRankVo';
import { DIM_BLUE } from '../stageParts/looks';

/** Without an entry it only fills the list. */
export interface GossipRankRow {
  rank: number;
  entry?: DupGossipRankVo;
}

/** A row of the gossip ranking: rank, name and pass time. */
export class DupGossipRankItem extends RankRowBase<GossipRankRow> {
  /** The last holds a time of several days. */
  static readonly COLUMNS = [
    { x: 0, width: 42, textAlign: 'center' },
    { x: 42, width: 127, textAlign: 'center' },
    { x: 169, width: 111, textAlign: 'center' },
  ] as const;

  protected override get look(): RankRowLook {
    return {
      width: 280,
      height: 50,
      size: 18,
      columns: DupGossipRankItem.COLUMNS,
      stripes: ['', 'rankSkin_json.itemBg_png'],
    };
  }

  protected override dataChanged(): void {
    const { rank, entry } = this.data;
    const texts = entry ? [rank, entry.playerName, TimeUtil.seconds2Common(entry.value)] : [];
    this.showRow(rank, texts, entry?.isSelf ? ColorUtil.WHITE_NUM : DIM_BLUE);
  }
}
