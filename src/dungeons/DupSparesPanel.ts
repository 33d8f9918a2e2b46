/*
 * Shows dungeon cells in one development panel, fed with live data from the dungeon managers.
 * `configUI` builds and places the widgets, and `active` fills them, so the fields must be set by
 * the former before the latter runs. Tapping a path cell writes the shared selection in
 * DupMainManager, and the button opens the ranking.
 */
import { singleton } from '#core/lib/singleton';
import { DupConst } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupExpeditionManager } from './expedition/DupExpeditionManager';
import { DupStepItem } from './expedition/DupStepItem';
import { DupHeroFightResultStar } from './hero/DupHeroFightResultStar';
import { DupMainManager } from './main/DupMainManager';
import { CellGroup } from './map/CellGroup';
import { DupBaseItem } from './material/DupBaseItem';
import { DupStepManager } from './step/DupStepManager';
import { DupTuPoRankPanel } from './step/DupTuPoRankPanel';

/**
 * Both calls reach the same panel through `singleton`; it is opened first and then given the list
 * and own rank that DupStepManager holds at that moment.
 */
function openRanking(): void {
  const { rankList, myRank } = DupStepManager.getInstance();
  singleton(DupTuPoRankPanel).open();
  singleton(DupTuPoRankPanel).setData(rankList, myRank);
}

/** For development: the dungeons' cells that no screen places. */
export class DupSparesPanel extends PopPanel {
  private path: ZorScroller<DupBaseItem>;
  private star: DupHeroFightResultStar;
  private march: CellGroup<DupStepItem>;

  constructor() {
    super('', false, 2, 1);
    this.setSize(1156, 630);
    this.setImgTitle('main_dup');
  }

  protected override configUI(): void {
    this.march = this.add(new CellGroup(() => new DupStepItem()), { x: 330, y: 60 });
    this.path = this.add(new ZorScroller(DupBaseItem, 250, 580, 0, -22), { x: 40, y: 25 });
    this.path.setClickItemCall(this, (index) => {
      // An index without an item selects id 0.
      DupMainManager.getInstance().selectId = this.path.items[index]?.id ?? 0;
    });
    this.star = this.add(new DupHeroFightResultStar(), { x: 1060, y: 90 });
    this.onTap(this.add(new SimpleButton('dupSkin_json.rank_btn_png'), { x: 1022, y: 160 }), openRanking);
  }

  protected override active(): void {
    // Takes at most three stages of chapter 1; without that chapter the list is empty.
    const stages = DupExpeditionManager.getInstance().getBaseVoByChapter(1)?.pageList.slice(0, 3) ?? [];
    // Stacks the stages 190 apart, so three of them stand at y 0, 190 and 380.
    this.march.fill(stages, (item, stage, index) => item.set({ y: 190 * index }).updateInfo(stage));
    this.path.dataProvider = DupMainManager.getInstance().getListByType(DupConst.TYPE_EXP);
    this.star.show();
  }
}
