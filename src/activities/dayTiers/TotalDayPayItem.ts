import { ClaimRow } from '#welfare/shared/ClaimRow';

/** The list cell of a number of recharge days. */
export class TotalDayPayItem extends ClaimRow {
  static readonly SIZE = { width: 850, height: 164 };

  protected override configUI(): void {
    super.configUI();
    this.set(TotalDayPayItem.SIZE);
  }
}
