/*
 * Lays out the table that both pages of the overview share and fills it with records. A subclass
 * supplies headings, row class and the test for its kind; the columns come from the row base, so
 * headings and cells line up.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { addHeader } from '#ui/base/tableFrame';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SandTableManager, type TileRecord } from '../SandTableManager';
import { COLUMNS, type SandFightRowBase } from './SandFightRowBase';

const WIDTH = 803;

/** A page of the overview: all records of one kind, as they are when it comes onto the stage. */
export abstract class SandFightListBase<T extends TileRecord> extends BaseContainer {
  private list: ZorScroller<SandFightRowBase<T>>;

  protected abstract get headings(): readonly string[];

  protected abstract get rowClass(): new () => SandFightRowBase<T>;

  protected abstract isListed(record: TileRecord): record is T;

  protected override configUI(): void {
    // Without the first column this passes 270 and 500, where the second and third begin.
    addHeader(
      this,
      { x: 0, y: 0, width: WIDTH },
      COLUMNS.slice(1).map(({ x }) => x),
      {},
    );
    for (const [index, { x, width }] of COLUMNS.entries()) {
      this.add(new Label(this.headings[index]), { x, y: 6, width, size: 22, textAlign: 'center' });
    }
    this.list = this.add(new ZorScroller(this.rowClass, WIDTH, 430), { y: 36 });
  }

  protected override active(): void {
    // Ends a scroll still in motion before its rows are exchanged.
    this.list.stopAnimation();
    this.list.dataProvider = SandTableManager.getInstance().tileDataByPos.filter((record) => this.isListed(record));
  }
}
