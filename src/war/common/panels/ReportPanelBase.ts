/*
 * Lays out a popup with a scrolling list of reports and, beside it, the title, outcome and awards
 * of the chosen one. A subclass passes its reports to showReports, which fills the list and sets
 * its index; the detail side is then drawn from the item at that index. A click on a row ends in
 * the same redraw. The subclass turns a report into plain text and items, so nothing here depends
 * on a report's own fields.
 */
import { Image } from '#core/lib/Image';
import type { ListCell } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { outcomeWord } from './outcomeTexts';

/** What is told of the chosen report, as plain text. */
export interface ReportDetail {
  title: string;
  /** Two lines have room. */
  outcome: string;
  awardList: readonly PropsVo[];
}

const DETAIL = { x: 478, width: 424 };

/** The base of the battle reports of a war: their list at the left, and the chosen one with a button at the right. */
export abstract class ReportPanelBase<Row extends ListCell<Report>, Report = Row['data']> extends PopPanel {
  protected list: ZorScroller<Row, Report>;
  protected button: SimpleButton;
  private divider: Image;
  private empty: Image;
  private title: Label;
  private outcome: Label;
  private noItems: Label;
  private awards: AwardGrid;

  constructor(title: string, buttonLabel: string) {
    super('', true, 2, 1);
    this.setSize(926, 620);
    this.setImgTitle(title);
    this.setInnerBg(880, 518);
    // Works only because configUI, which creates the button, has run by the time the super call
    // and the setters above are done.
    this.button.label = buttonLabel;
  }

  /**
   * Read by configUI while this class is still being constructed, so a subclass must not answer
   * from its own instance fields, which are not set yet.
   */
  protected abstract get rowClass(): new () => Row;
  protected abstract describe(report: Report): ReportDetail;
  protected abstract onButton(): void;

  protected get chosen(): Report | undefined {
    // An index of -1 gives undefined, which showDetail takes as nothing chosen.
    return this.list.items[this.list.itemIndex];
  }

  protected override configUI(): void {
    const { x, width } = DETAIL;
    const line = { x, width, textAlign: 'center' } as const;
    this.list = this.add(new ZorScroller<Row, Report>(this.rowClass, 430, 500, 0, 4), { x: 34, y: 86 });
    this.list.setClickItemCall(this, this.showDetail);
    this.divider = this.add(new Image('lineSkin_json.line_3_png'), { x: 470, y: 86, height: 500 });
    this.empty = this.add(new Image('countryWarReport_json.none_png'), { x: 463, y: 330, centered: true });
    this.title = this.add(new Label(), { ...line, y: 120, size: 28, textColor: ColorUtil.BUTTON_YELLOW });
    this.outcome = this.add(new Label(), { ...line, y: 168, size: 24, lineSpacing: 6 });
    this.noItems = this.add(new Label(), { ...line, y: 290, size: 22, textColor: 0x8799b4 });
    const look = { perRow: 4, pitch: 100, rowPitch: 130, isSmall: true, hasNames: true };
    // Four columns of pitch 100 from x 498 end at 898, just inside the right edge of the detail
    // part at 478 + 424 = 902.
    this.awards = this.add(new AwardGrid(look), { x: x + 20, y: 240 });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: x + width / 2 - 68, y: 520 });
    this.onTap(this.button, this.onButton);
  }

  /** Chooses the first, or stays with the one that the player reads. */
  protected showReports(reports: readonly Report[], read?: Report): void {
    const hasReports = reports.length > 0;
    if (read) this.list.replaceAllDataProvider(reports);
    else this.list.dataProvider = reports;
    // For an empty list reports[0] is undefined and indexOf gives -1, so nothing is chosen. The
    // same happens if the read report is not, as the same object, in the new list.
    this.list.itemIndex = reports.indexOf(read ?? reports[0]);
    this.divider.visible = hasReports;
    this.empty.visible = !hasReports;
    this.showDetail();
  }

  private showDetail(): void {
    const detail = this.chosen && this.describe(this.chosen);
    this.title.text = detail?.title ?? '';
    this.outcome.text = detail?.outcome ?? '';
    // Without a chosen report the length is undefined, not 0, so the note about missing items
    // stays blank and appears only for a report whose award list is empty.
    this.noItems.text = detail?.awardList.length === 0 ? outcomeWord('noItems') : '';
    this.awards.show(detail?.awardList ?? []);
  }
}
