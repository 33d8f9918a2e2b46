/*
 * Lists the contest's awards by rank, for the day or for the season. The page number given at
 * construction picks the note below the table and, on `show`, the manager's list. A number other
 * than the day's counts as the season.
 */
import { AwardBandTable } from '#ui/base/AwardBandTable';
import { PopTabView } from '#ui/base/PopTabView';
import { Label } from '#ui/widgets/Label';
import { BiWuConst } from '../BiWuConst';
import { BiWuManager } from '../BiWuManager';
import { word } from '../biWuTexts';
import { BiWuAwardItem } from './BiWuAwardItem';

/** One of the two award tables, which a `BiWuConst` page names. */
export class BiWuAwardView extends PopTabView {
  private table: AwardBandTable<BiWuAwardItem>;

  constructor(private readonly page: number) {
    super();
    const note = page === BiWuConst.TYPE_DAY_AWARD ? word('dayNote') : word('seasonNote');
    const place = { y: AwardBandTable.FOOTER_Y + 7, width: 696, size: 20, textAlign: 'center' } as const;
    this.add(new Label(note), place);
  }

  /** From the first row on. */
  override show(): void {
    const { awardCfgList, awardSportsCfgList } = BiWuManager.getInstance();
    this.table.show(this.page === BiWuConst.TYPE_DAY_AWARD ? awardCfgList : awardSportsCfgList);
  }

  /**
   * Makes the table that `show` fills, so it has to run before the first `show`.
   */
  protected override configUI(): void {
    this.table = this.add(new AwardBandTable(BiWuAwardItem, word('place'), word('award')));
  }
}
