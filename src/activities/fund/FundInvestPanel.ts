/*
 * Builds the fund's window: a frame with its pictures around one page, FundInvestLoginView. The
 * tab's data and the class map meet in the key PAGE_LOGIN, so a change of the key must reach both.
 * The tab exists for that key alone and is hidden when the window becomes active.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { TabData } from '#ui/widgets/TabData';
import { FundInvestConst } from './FundInvestConst';
import { FundInvestLoginView } from './FundInvestLoginView';
import { word } from './fundTexts';

/** The window of the investment fund. It has one page, and so shows no tabs. */
export class FundInvestPanel extends PopTabPanel {
  constructor() {
    super('', true, 2, 1);
    this.setSize(1030, 675);
    this.setTitle('', true);
    // An inner width of 984 set in by 23 leaves the same 23 at the right of the window's 1030.
    this.setInnerBg(984, 576, 23, 75);
  }

  protected get tabDatas(): TabData[] {
    const [plain, selected] = ['btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png'];
    return [new TabData(236, 67, word('fund'), plain, selected, false, 0, false, FundInvestConst.PAGE_LOGIN)];
  }

  protected override configUI(): void {
    this.add(new Image(UrlManager.getInvestBg()), { x: 27, y: 79 });
    this.add(new Image('activitySkin_json.bg_2_png'), { x: 200, y: -75, touchable: false });
    this.add(new Image('fundInvest_json.title_png'), { x: 420, touchable: false });
    this.add(new Image('activitySkin_json.bg_1_png'), { x: -48, touchable: false });
    // Mirrored by the negative scale, it reaches leftward from 1078, which is 48 beyond the
    // window's width, just as its twin starts 48 before the left edge.
    this.add(new Image('activitySkin_json.bg_1_png'), { x: 1078, scaleX: -1, touchable: false });
  }

  protected initClasss(): void {
    this.gClass = { [FundInvestConst.PAGE_LOGIN]: FundInvestLoginView };
  }

  protected override active(): void {
    this.gTabBtns.visible = false;
  }

  /** The page is asked for anew on each opening. */
  protected override deActive(): void {
    this.dropPage();
  }
}
