/*
 * Shows a chapter of the cut-area with its cities, the fights left and the award box. CUT_AREA
 * tells the shared map view which manager, markers, pictures and places to use. configUI builds
 * the extra parts, drawChapter fills them for the chapter on show, and updateAward can also run
 * alone when only the award has changed. A tap on the box opens the award panel.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { MapKind } from '../map/DupMapViewBase';
import { TierState } from '../map/DupTierBaseVo';
import { DupTieredViewBase } from '../map/DupTieredViewBase';
import { word as mapWord } from '../map/mapTexts';
import { word } from './cutAreaTexts';
import { DupCutAreaAwardPanel } from './DupCutAreaAwardPanel';
import type { DupCutAreaBaseVo } from './DupCutAreaBaseVo';
import { DupCutAreaCityItem } from './DupCutAreaCityItem';
import { DupCutAreaConst } from './DupCutAreaConst';
import { DupCutAreaManager } from './DupCutAreaManager';

const CUT_AREA: MapKind<DupCutAreaBaseVo> = {
  manager: () => DupCutAreaManager.getInstance(),
  markerClass: DupCutAreaCityItem,
  pictureOf: UrlManager.getDupCutAreaBg,
  // A city's place depends on the chapter's picture as well as its sort, since each picture has
  // its own layout.
  placeOf: ({ pagePic }, sort) => DupCutAreaConst.getBuildPos(pagePic, sort),
  help: () => word('help'),
};

/** The cut-area's map, with the award box of the area on show. */
export class DupCutAreaChapterView extends DupTieredViewBase<DupCutAreaBaseVo> {
  awardBox: SimpleButton;
  claimedStamp: Image;
  private progressLabel: Label;
  private fightsLabel: Label;

  constructor() {
    super('dup_cutArea');
  }

  updateAward(): void {
    const { manager } = this;
    const [tier, progress] = [manager.curAwardBaseVo, manager.getAreaProgress(manager.currAreaId)];
    // Without a current tier or any city in the area there is nothing to count, and the box keeps
    // what it last showed.
    if (!tier || !progress) return;
    // The manager goes on counting past the area's last city. In an area of 30 cities, a player
    // who is 45 cities on from its first one counts as 30 here.
    const passed = Math.min(progress.passed, progress.total);
    const canClaim = manager.getAwardState === TierState.CLAIMABLE;
    this.awardBox.setBubble(canClaim, -10);
    // The stamp needs both conditions: all cities of the area passed and no tier left to claim.
    this.claimedStamp.visible = !canClaim && passed === progress.total;
    this.progressLabel.htmlText = `${HtmlUtil.condition(passed, canClaim)}/${tier.dupNum}`;
  }

  protected get kind(): MapKind<DupCutAreaBaseVo> {
    return CUT_AREA;
  }

  protected get manager(): DupCutAreaManager {
    return DupCutAreaManager.getInstance();
  }

  protected override configUI(): void {
    super.configUI();
    const look = { y: 636, size: 22, ...Label.OUTLINED };
    this.add(new Label(mapWord('fightsLeft')), { ...look, x: 430 });
    this.fightsLabel = this.add(new Label(), { ...look, x: 542 });
    this.awardBox = this.add(new SimpleButton('dupAreaSkin_json.awardBox_png'), { x: 1156, y: 536 });
    this.claimedStamp = this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { x: 1138, y: 540 });
    // The stamp lies over the award box, so it must let taps through or the box could not be
    // opened.
    this.claimedStamp.set({ touchable: false, visible: false });
    this.progressLabel = this.add(new Label(), { ...look, x: 1156, width: 100, textAlign: 'center' });
    this.onTap(this.awardBox, () => singleton(DupCutAreaAwardPanel).open());
  }

  protected override titleOf(chapter: DupCutAreaBaseVo): string {
    // The chapter's number is counted within its area: with 3 chapters to an area, chapter 5 lies
    // in area 2 and shows as 5 - (2 - 1) * 3 = 2.
    return chapter.areaName + word('chapter', this.manager.getChapterInArea(chapter));
  }

  protected drawChapter(): void {
    // Until a record has arrived the count is 0 and drawn in red.
    const left = this.manager.atlas.record?.passTimes ?? 0;
    this.fightsLabel.set({
      text: left + word('fights'),
      textColor: left > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM,
    });
    this.updateAward();
  }
}
