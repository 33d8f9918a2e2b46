import { Image } from '#core/lib/Image';
import { RankRowBase } from '#ui/base/RankRowBase';

const MEDALS = 3;

/** The base of rank rows in which the first three places have a medal in the first column. */
export abstract class MedalRankRowBase<T> extends RankRowBase<T> {
  private medal: Image;

  protected override configUI(): void {
    super.configUI();
    const [{ x, width }] = this.look.columns;
    this.medal = this.add(new Image(), { x: x + width / 2, y: this.look.height / 2, centered: true });
  }

  /** The texts of the other columns. */
  protected showPlace(rank: number, texts: readonly (string | number)[], textColor?: number): void {
    const hasMedal = rank >= 1 && rank <= MEDALS;
    this.medal.source = hasMedal ? `warScoreAward_json.rank_${rank}_png` : '';
    this.showRow(rank, [hasMedal ? '' : rank, ...texts], textColor);
  }
}
