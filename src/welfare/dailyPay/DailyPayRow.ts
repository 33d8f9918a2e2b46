import { MoneyType } from '#protocol';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { ownWord } from '../offers/offerTexts';
import { ClaimRow } from '../shared/ClaimRow';

/** A tier of the daily pay. In place of a caption it shows its target beside the gold icon. */
export class DailyPayRow extends ClaimRow {
  private target: MoneyLine;

  protected override configUI(): void {
    super.configUI();
    this.target = this.add(new MoneyLine(), { x: 22, y: 8 });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.target.setData(ownWord('dailyTarget'), MoneyType.GOLD_COIN, String(this.data.progress?.total));
  }
}
