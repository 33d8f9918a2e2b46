/*
 * Lists the generals' cards and keeps them in step with the manager while the panel is active. Any
 * update of the dungeon or its records refills the list, and then the guide, if it is at its step
 * here, is pointed at one general's card. The banner follows the ranked activities separately.
 */
import { DupGeneralActUtil } from '#activities/ranked/dupGeneral/DupGeneralActUtil';
import { RankedActBaseManager } from '#activities/ranked/RankedActBaseManager';
import { Image } from '#core/lib/Image';
import { Rect, stopTweens } from '#engine';
import { DUP_GENERAL_OPEN, GuideConst } from '#guide/GuideConst';
import { ArrowDir } from '#guide/GuideShowVo';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { dupGuides } from '../guides/dupGuides';
import { hearRecords } from '../main/hearRecords';
import { helpButton } from '../stageParts/controls';
import { DIM_BLUE } from '../stageParts/looks';
import { DupGeneralItem } from './DupGeneralItem';
import { DupGeneralListItem } from './DupGeneralListItem';
import { DupGeneralManager } from './DupGeneralManager';
import { DupGeneralPanelBase } from './DupGeneralPanelBase';
import { word } from './generalTexts';

const ROWS_IN_VIEW = 2;
const SCROLL_MS = 300;

/** The generals who have a dungeon, each as a card with the stars earned. */
export class DupGeneralView extends DupGeneralPanelBase {
  list: ZorScroller<DupGeneralListItem>;
  private banner: Image;

  protected override configUI(): void {
    this.addFrame('bg', 'times');
    this.list = this.add(new ZorScroller(DupGeneralListItem, 1060, 538), { x: 110, y: 52, scrollPolicyH: 'off' });
    this.add(new Label(word('hint')), { y: 600, horizontalCenter: 0, size: 20, textColor: DIM_BLUE });
    this.add(
      helpButton(() => word('help')),
      { x: 30, y: 50 },
    );
    this.banner = this.add(new Image('dupSkin_json.dupGeneralActTip_png'), { x: 790, y: 633 });
  }

  protected override active(): void {
    this.listen(this.manager, DupGeneralManager.DUP_GENERAL_UPDATE_DATE, this.updateData);
    this.whileActive(hearRecords(this.updateData, this));
    for (const copy of DupGeneralActUtil.managers) {
      this.listen(copy, RankedActBaseManager.ACTIVITY_UPDATE, this.updateBanner);
    }
    this.updateBanner();
    this.updateData();
  }

  private updateBanner(): void {
    this.banner.visible = DupGeneralActUtil.isAnyOpen;
  }

  private updateData(): void {
    this.list.replaceAllDataProvider(this.manager.getGeneralList());
    this.list.stopAnimation();
    // The guide looks its card up in the list's items, so it may only run after they have been
    // replaced.
    if (dupGuides.general.runs(DUP_GENERAL_OPEN.index_3)) this.guideToGeneral();
  }

  private guideToGeneral(): void {
    const { list } = this;
    // Without rows there is no card to point at, and reading the first row below would fail.
    if (list.items.length === 0) {
      dupGuides.general.end();
      return;
    }
    // A general who is not in the list falls back to row 0, and then to column 0, so the guide
    // still has a card to show.
    const row = Math.max(
      list.items.findIndex((tids) => tids.includes(GuideConst.MASTER_TID_2)),
      0,
    );
    const column = Math.max(list.items[row].indexOf(GuideConst.MASTER_TID_2), 0);
    // An earlier scroll that is still running would otherwise go on and point the guide a second
    // time.
    stopTweens(list);
    // Rows 0 and 1 are visible from the top, so they are pointed at directly. Row 3 is scrolled up
    // by three row heights first and is then pointed at as row 0.
    if (row < ROWS_IN_VIEW) {
      list.scrollV = 0;
      this.pointAtCard(row, column);
    } else {
      this.startTween(list)
        .to({ scrollV: DupGeneralListItem.HEIGHT * row }, SCROLL_MS)
        .call(() => this.pointAtCard(0, column));
    }
  }

  private pointAtCard(row: number, column: number): void {
    const { FIRST_X, CARD_STEP, HEIGHT } = DupGeneralListItem;
    // Measured from the visible corner of the list, not from its scrolled content, which is why
    // the caller passes 0 for a row it has scrolled to.
    const area = new Rect(FIRST_X + CARD_STEP * column, HEIGHT * row, DupGeneralItem.WIDTH, DupGeneralItem.HEIGHT);
    dupGuides.general.pointAt(this.list, { area, arrowDir: row === 0 ? ArrowDir.UP : ArrowDir.DOWN });
  }
}
