import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import { ReportItem } from './ReportItem';
import { reportWord } from './reportTexts';

const OUTCOMES = ['lost', 'won', 'watched'] as const;
const DETAIL = { x: 478, width: 424 };

/** The player's battles in the country war, the newest first, and what the chosen one brought. */
export class CountryWarReportPanel extends PopPanel {
  private list: ZorScroller<ReportItem>;
  private divider: Image;
  private empty: Image;
  private title: Label;
  private outcome: Label;
  private noItems: Label;
  private grids: PropsNameGrid[];
  private claimAll: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(926, 620);
    this.setImgTitle('countryWarReport');
    this.setInnerBg(880, 518);
  }

  protected override configUI(): void {
    const { x, width } = DETAIL;
    const line = { x, width, textAlign: 'center' } as const;
    this.grids = [];
    this.list = this.add(new ZorScroller(ReportItem, 430, 500, 0, 4), { x: 34, y: 86 });
    this.list.setClickItemCall(this, this.showDetail);
    this.divider = this.add(new Image('lineSkin_json.line_3_png'), { x: 470, y: 86, height: 500 });
    this.empty = this.add(new Image('countryWarReport_json.none_png'), { x: 463, y: 330, centered: true });
    this.title = this.add(new Label(), { ...line, y: 120, size: 28, textColor: ColorUtil.BUTTON_YELLOW });
    this.outcome = this.add(new Label(), { ...line, y: 172, size: 24 });
    this.noItems = this.add(new Label(), { ...line, y: 290, size: 22, textColor: 0x8799b4 });
    const button = new SimpleButton('btnSkin_json.btn_3_png', reportWord('claimAll'));
    this.claimAll = this.add(button, { x: x + width / 2 - 68, y: 520 });
    this.onTap(this.claimAll, () => GameDispatcher.getInstance().emit(EventName.GET_COUNTRY_WAR_REPORT_ALL_AWARD));
  }

  protected override active(): void {
    const war = CountryWarManager.getInstance();
    this.list.dataProvider = [];
    this.update();
    this.listen(war, CountryWarManager.REPORT_ADDED, this.update);
    this.listen(war, CountryWarManager.REPORT_GET_AWARD, this.update);
  }

  protected override deActive(): void {
    this.clearItems();
  }

  private update(): void {
    const war = CountryWarManager.getInstance();
    this.list.dataProvider = [...war.reports.values()].reverse();
    this.list.itemIndex = war.reports.size > 0 ? 0 : -1;
    this.divider.visible = war.reports.size > 0;
    this.empty.visible = war.reports.size === 0;
    this.claimAll.visible = war.checkReportAward();
    this.showDetail();
  }

  private showDetail(): void {
    const report = this.list.dataProvider?.[this.list.itemIndex];
    this.clearItems();
    this.title.text = report?.title ?? '';
    this.outcome.text = report ? reportWord(OUTCOMES[report.result] ?? 'lost') : '';
    this.noItems.text = report?.awardList.length === 0 ? reportWord('noItems') : '';
    this.grids = (report?.awardList ?? []).map((item, index) => {
      const grid = PropsNameGrid.getPropsNameGrid();
      grid.setScaleType();
      grid.showNameLabel();
      grid.setDataByPropVo(item);
      return this.add(grid, { x: DETAIL.x + 20 + 100 * (index % 4), y: 240 + 130 * Math.floor(index / 4) });
    });
  }

  private clearItems(): void {
    for (const grid of this.grids.splice(0)) grid.dispose();
  }
}
