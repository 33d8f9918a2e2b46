import { MoneyType } from '#protocol';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { ClaimRow } from '#welfare/shared/ClaimRow';
import type { TierRow } from './TierRow';
import { ownWord } from './tierTexts';

/** The list cell of a tier. In place of a caption it shows the target beside the gold icon. */
export class TotalPayItem extends ClaimRow {
  static readonly SIZE = { width: 850, height: 126 };
  declare readonly copy: TierRow;
  private target: MoneyLine;

  protected override configUI(): void {
    super.configUI();
    this.set(TotalPayItem.SIZE);
    this.target = this.add(new MoneyLine(18), { x: 22, y: 4 });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.target.setData(ownWord(this.copy.look.sum), MoneyType.GOLD_COIN, String(this.data.progress?.total));
  }
}
