import { AwardBandTable } from '#ui/base/AwardBandTable';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import type { RankAwardItemBase } from './RankAwardItemBase';

const TABLE = { x: 25, bottom: 24 };
const NOTE_TOP = 7;

/** What differs from panel to panel. */
interface RankAwardLook<Row> {
  title: string;
  rowClass: new () => Row;
  placeHeading: string;
  awardHeading: string;
  /** A lower list leaves room for tabs above it. */
  listHeight?: number;
}

/** The base of a panel with the awards of a mode, and a line of its own words below them. */
export abstract class RankAwardPanelBase<Row extends RankAwardItemBase<Row['data']>> extends PopPanel {
  protected readonly table: AwardBandTable<Row>;
  protected readonly note: Label;

  constructor({ title, rowClass, placeHeading, awardHeading, listHeight }: RankAwardLook<Row>) {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle(title);
    this.setInnerBg(700, 483);
    const table = new AwardBandTable(rowClass, placeHeading, awardHeading, listHeight);
    this.table = this.add(table, TABLE);
    this.note = table.add(new Label(), { x: 15, y: table.footerY + NOTE_TOP, size: 20 });
  }
}
