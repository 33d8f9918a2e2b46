/*
 * Lists the player's arena reports, or a notice when there are none. Opening it asks for fresh
 * reports and meanwhile shows those the manager already has; the answer comes as an event and runs
 * the same updateItemList again.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { ArenaManager } from './ArenaManager';
import { ArenaReportItem } from './ArenaReportItem';
import { word } from './arenaTexts';

/** The player's latest fights in the arena, as attacker or defender. */
export class ArenaReportPanel extends PopPanel {
  private list: ZorScroller<ArenaReportItem>;
  private emptyLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(900, 674);
    this.setImgTitle('arena_report');
    this.setInnerBg(854, 574, 23, 77);
  }

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(ArenaReportItem, 840, 565), { x: 30, y: 82 });
    this.emptyLabel = this.add(new Label(word('noReports')), { y: 340, width: 900, size: 36, textAlign: 'center' });
    // Lies over the last 34 units of the list, which ends at 82 + 565 = 647, just as 613 + 34
    // does. It must stay untouchable, or it would catch the taps and drags meant for the rows
    // beneath.
    this.add(new Image('bgSkin_json.bg_shade_png'), { x: 30, y: 613, width: 840, height: 34, touchable: false });
  }

  protected override active(): void {
    this.listen(ArenaManager.getInstance(), ArenaManager.EVENT_REPORT_UPDATE, this.updateItemList);
    GameDispatcher.getInstance().emit(EventName.SEND_ARENA_REPORT);
    // Draws the reports already known, so the list does not wait for the answer.
    this.updateItemList();
  }

  private updateItemList(): void {
    const { arenaReportList } = ArenaManager.getInstance();
    this.list.dataProvider = arenaReportList;
    this.emptyLabel.visible = arenaReportList.length === 0;
  }
}
