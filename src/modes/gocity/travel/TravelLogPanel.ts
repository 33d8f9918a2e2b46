/*
 * Lists the journey log in a scrolling window. Each opening requests the log, and the rows are
 * rebuilt when the manager reports new data. Rows are borrowed from TravelLogItem's pool and
 * stacked by their own heights.
 */
import { Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { TravelManager } from '../TravelManager';
import { TravelLogItem } from './TravelLogItem';
import { TravelLogVo } from './TravelLogVo';

const LEAST_ROWS = 10;
const TOP = 2;

/** What each stretch of the journeys has brought. */
export class TravelLogPanel extends PopPanel {
  private scroller: Scroller;
  private rows: TravelLogItem[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 593);
    this.setImgTitle('travelLog');
    this.setInnerBg(698, 489);
  }

  protected override configUI(): void {
    this.rows = [];
    const place = { x: 25, y: 79, width: TravelLogItem.WIDTH, height: 485 };
    this.scroller = this.add(new Scroller(), { ...place, scrollPolicyH: 'off' });
  }

  protected override active(): void {
    const manager = TravelManager.getInstance();
    this.listen(manager, TravelManager.UPDATE_LOG_DATA, this.drawRows);
    manager.emit(TravelManager.REQ_LOG);
  }

  protected override deActive(): void {
    this.backToTop();
  }

  private drawRows(): void {
    const { logList } = TravelManager.getInstance();
    // Pads a short log to ten rows: with 3 entries, 7 empty ones follow with indices 3 to 9, so
    // the stripes run on. A log of ten or more gets none.
    const fillers = Array.from({ length: Math.max(LEAST_ROWS - logList.length, 0) }, (_, extra) => {
      return new TravelLogVo(logList.length + extra);
    });
    this.backToTop();
    // splice empties the array as it hands out the old rows, so none is released twice, and the
    // loop below can take them again.
    for (const row of this.rows.splice(0)) row.dispose();
    let y = TOP;
    for (const entry of [...logList, ...fillers]) {
      const row = this.scroller.content.add(TravelLogItem.take(), { y });
      // Has to come before the height is read, because show sets it.
      row.show(entry);
      this.rows.push(row);
      y += row.height;
    }
  }

  private backToTop(): void {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
  }
}
